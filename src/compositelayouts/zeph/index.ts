/*
 * Gathers this folder's tables and its palette into one object, turning the tables into the form
 * the app loads.
 */
import { compositeFile } from '../written_composite.ts'
import { frame } from './frame.ts'
import { home } from './home.ts'
import { lines } from './lines.ts'
import { login } from './login.ts'
import { options } from './options.ts'
import { palette } from './palette.ts'
import { serviceRecord } from './service_record.ts'
import { shipDetails } from './ship_details.ts'
import { shipList } from './ship_list.ts'
import { shipPage } from './ship_page.ts'
import { shipRows } from './ship_rows.ts'
import { ships } from './ships.ts'
import { shop } from './shop.ts'
import { trials } from './trials.ts'
import { videos } from './videos.ts'

/**
 * `compositeFile` joins the tables in the order given into one flat list and checks each for stray
 * keys. It doesn't merge entries, so a name used in two tables would come out twice. A new table
 * takes effect only when it is passed here.
 */
export const zeph = {
  palette,
  composites: compositeFile(
    frame,
    home,
    login,
    options,
    lines,
    videos,
    trials,
    ships,
    shipRows,
    serviceRecord,
    shipList,
    shipPage,
    shipDetails,
    shop,
  ),
}
