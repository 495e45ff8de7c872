export interface WebPageProps {
  uri: string;
  /** Read out by assistive tools. */
  title: string;
}
