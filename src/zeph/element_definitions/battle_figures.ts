/**
 * What records show of battles, as expressions. `battles` is the address of their figures: those of an account stand
 * elsewhere than those of a ship.
 */

/** The five figures above a record. Who always came home has as many losses as nobody has: one. */
export const bannerFigures = (battles: string) => ({
  'components.statValue1.value': `${battles}.battles`,
  'components.statValue2.value': `${battles}.wins / ${battles}.battles * 100`,
  'components.statValue3.value': `${battles}.xp / ${battles}.battles`,
  'components.statValue4.value': `${battles}.damage_dealt / ${battles}.battles`,
  'components.statValue5.value': `${battles}.frags / ((${battles}.battles - ${battles}.survived_battles) || 1)`,
})

const hundredths = (ratio: string) => `round(${ratio} * 10000) / 100`

const allGuns = (battles: string, count: 'hits' | 'shots') =>
  `(${battles}.main_battery.${count} + ${battles}.torpedoes.${count} + ${battles}.second_battery.${count})`

/** Without a shot there is no hit ratio: its expression fails, and the line stays empty. */
export const overallFigures = (battles: string) => ({
  battles: `${battles}.battles`,
  victories: `${battles}.wins`,
  victoriespct: hundredths(`${battles}.wins / ${battles}.battles`),
  battlesurvived: `${battles}.survived_battles`,
  hitratio: hundredths(`${allGuns(battles, 'hits')} / ${allGuns(battles, 'shots')}`),
  damagecaused: `${battles}.damage_dealt`,
  warshipsdestroyed: `${battles}.frags`,
  aircraftdestroyed: `${battles}.planes_killed`,
  basecapture: `${battles}.capture_points`,
  basedefense: `${battles}.dropped_capture_points`,
  experience: `${battles}.xp`,
})

export const averageFigures = (battles: string) => {
  const average = (total: string) => `round(100 * ${battles}.${total} / (${battles}.battles || 1)) / 100`
  return {
    experience: average('xp'),
    damagecaused: average('damage_dealt'),
    warshipsdestroyed: average('frags'),
    aircraftdestroyed: average('planes_killed'),
    basecapture: average('capture_points'),
    basedefense: average('dropped_capture_points'),
  }
}

export const highestFigures = (battles: string) => ({
  experience: `${battles}.max_xp`,
  damagecaused: `${battles}.max_damage_dealt`,
  warshipsdestroyed: `${battles}.max_frags_battle`,
  aircraftdestroyed: `${battles}.max_planes_killed`,
})
