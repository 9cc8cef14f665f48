/** What components hold where their composite says nothing else. */

export const text = { valueMode: 'text', beginScalePoint: 1, digits: 2 } as const

export const image = { scaleMode: 'fit', halign: 'center', valign: 'center', litState: 1 } as const

const allEdges = { borderTop: true, borderBottom: true, borderLeft: true, borderRight: true } as const

export const box = { shape: 'box', scaleMode: 'stretch', border: true, ...allEdges } as const
