/** The tools that every module applies to plain data, texts and numbers. They keep no state. */
export * from './apptools/animation.ts'
export * from './apptools/classes.ts'
export * from './apptools/design_values.ts'
export * from './apptools/logs.ts'
export * from './apptools/objects.ts'
export * from './apptools/sorting.ts'
export * from './apptools/texts.ts'
