export interface WebPageProps {
  uri: string;
  /** Read out by assistive tools. */
  title: string;
  /** Is told the address of each page that shows. */
  onNavigate?: (address: string) => void;
}
