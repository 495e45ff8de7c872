/** Signs the user in to the social network, with the right to read their public profile. */
export interface FacebookLogin {
  /** False: the user has left it. */
  login: () => Promise<boolean>;
  logout: () => void;
  /** Of the last login. */
  token: () => string | null;
}
