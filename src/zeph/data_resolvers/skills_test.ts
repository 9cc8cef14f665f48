/*
 * Turns a fixed table of captain skills into records and publishes them as 'captain_skills' on the
 * resolver. The table keeps each skill as a tuple by position, and Resolve gives the positions
 * names, fills in absent texts and picks an icon. Nothing is fetched, so the callback is called
 * before Resolve returns.
 */
import { DataResolver } from '../../core/elementBase.ts'

/**
 * Entries count by position, and the compiler can't notice two neighbouring strings that have
 * changed places, such as type and id. The last two may be left out, but only from the end: an
 * effect needs a description before it.
 */
type Row = [cost: number, type: string, id: string, title: string, description?: string, effect?: string]

// biome-ignore format: a line is a skill
const rows: Row[] = [
  [1, 'artillery', 'expert_loader', 'Expert Loader', 'Accelerates shell type switchig if all main battery guns are loaded', '-30% to reload time when shell type is switched'],
  [1, 'secondary_armament', 'basic_fire_training', 'Basic Fire Training', 'Improves performance of small-caliber armament (up to and including 155 mm)', '-10% to reload time of guns with caliber of up to 155mm\n\n+10% to AA efficiency'],
  [1, 'ship_survivability', 'basics_of_survivability', 'Basics of Survivability', 'Accelerates repairs to the modules, firefighting, and recovery from flooding', '-15% to time of repair, fire extinguishing and recovery from flooding'],
  [1, 'concealment_and_acquisition', 'situational_awareness', 'Situational Awareness', 'Indicates if the ship is detected by the enemy', 'An indicator is displayed when youre ship is detected by an enemy ship or aircraft'],
  [1, 'aircraft', 'expert_rear_gunner', 'Expert Rear Gunner', 'Increases efficiency of self-defense armament for aircraft with rear gunners', '+10% to efficiency of self-defense armament for aircraft with rear gunners'],
  [2, 'artillery', 'expert_marksman', 'Expert Marksman'],
  [2, 'secondary_armament', 'Torpedo Armament Expertise', 'Torpedo Armament Expertise'],
  [2, 'ship_survivability', 'fire_prevention', 'Fire Prevention'],
  [2, 'concealment_and_acquisition', 'incoming_fire_alert', 'Incoming Fire Alert'],
  [3, 'ship_survivability', 'high_alert', 'High Alert'],
  [3, 'concealment_and_acquisition', 'vigilance', 'Vigilance'],
  [3, 'aircraft', 'dogfighting_expert', 'Dogfighting Expert'],
  [3, 'special_skills', 'superintendent', 'Superintendent', 'Increases capacity of consumables', '+1 additional charge to all consumables mounted on a ship'],
  [4, 'artillery', 'demolition_expert', 'Demolition Expert'],
  [4, 'secondary_armament', 'advanced_fire_training', 'Advanced Fire Training'],
  [4, 'ship_survivability', 'last_stand', 'Last Stand'],
  [4, 'aircraft', 'aircraft_servicing_expert', 'Aircraft Servicing Expert'],
  [5, 'artillery', 'last_chance', 'Last Chance'],
  [5, 'ship_survivability', 'preventive_maintenance', 'Preventive Maintenance'],
  [5, 'concealment_and_acquisition', 'concealment_expert', 'Concealment Expert'],
  [5, 'aircraft', 'air_supremacy', 'Air Supremacy'],
  [5, 'special_skills', 'jack_of_all_trades', 'Jack of All Trades'],
]

/** Skills to try a screen with; no screen names it. */
export class Skills_Test_Resolver extends DataResolver {
  /**
   * Builds a fresh array of fresh records at each call, so a change to a published skill doesn't
   * reach the table. The order of the rows is kept, which runs by rising cost.
   */
  override Resolve(callback: () => void): void {
    // A row of four, like Expert Marksman, gets '' for description and effect, so those fields are
    // strings in each record. Its cost is 2 and its icon 'icon_commander22'; 'high_alert' alone
    // gets 'icon_commander11'.
    const skills = rows.map(([cost, type, skill_id, title, description = '', effect = '']) => {
      const icon = skill_id === 'high_alert' ? 'icon_commander11' : 'icon_commander22'
      return { skill_id, cost, type, icon, title, description, effect }
    })
    // Must come before the callback, which tells the caller that the skills are there to be read.
    this.setValue('captain_skills', skills)
    callback()
  }
}
