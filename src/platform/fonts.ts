/** Android has Roboto of its own. */
export async function loadFonts() {}
