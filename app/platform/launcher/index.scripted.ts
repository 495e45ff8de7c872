/** The packages that are there, and those that were opened. */
export const packages = { installed: new Set<string>(), launched: [] as string[] };

export function launch(packageId: string): boolean {
  if (!packages.installed.has(packageId)) return false;
  packages.launched.push(packageId);
  return true;
}
