/** Renderers of infographics; registered like the common renderers. */
export {}
