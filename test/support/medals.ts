/** The awards that a page shows, each by its id, its count, and "grey" when the player lacks it. */
export const describeMedals = (): { row: string; looks: string }[] =>
  [...document.querySelectorAll<HTMLElement>('[id*=_achievement_]')].map((icon) => {
    const looks = [icon.id.replace(/.*_/, ''), icon.textContent, icon.querySelector('.unownedMedal') && 'grey']
    return { row: icon.style.top, looks: looks.filter(Boolean).join(' ') }
  })

export const medal = (id: string): Element => document.querySelector(`[id$=_achievement_${id}]`)!

/** The control that lies over the page. */
export const popUp = (): HTMLElement | null => document.querySelector('#controlmask > div')
