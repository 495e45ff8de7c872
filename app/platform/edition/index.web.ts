const address = new URLSearchParams(location.search);

/** "?edition=QRVA_BLACK&app=com.example.gym" in the address chooses which edition the browser plays. */
export const editionType: string = address.get('edition') ?? 'NORMAL';
export const appCode: string = address.get('app') ?? 'com.quellorand.app';
