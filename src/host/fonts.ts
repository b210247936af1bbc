/** Android finds the faces built into the app: app.json lists them for the build. */
export async function loadFonts(): Promise<void> {}
