/** Neither the file that was picked is there any more, nor its copy. */
export class FileGoneError extends Error {
  constructor() {
    super('This file is no longer on your phone. Please choose it again.');
  }
}
