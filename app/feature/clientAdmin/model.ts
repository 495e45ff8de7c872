// For `whileBusy`.

export const changingClient = (userID: number) => `client ${userID}`;
export const loadingConsultation = (userID: number) => `consultation ${userID}`;
