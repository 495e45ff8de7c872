export const editionType: string = 'NORMAL';
export const appCode: string = 'com.quellorand.app';
