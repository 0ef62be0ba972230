/** Android already has Roboto. */
export async function loadFonts() {}
