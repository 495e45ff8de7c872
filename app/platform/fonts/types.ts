/** Font files, as `require` gives them, by the names under which texts ask for them. */
export type FontFiles = Readonly<Record<string, number>>;
