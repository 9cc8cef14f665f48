import { CompareVersions } from '../core/apptools.ts'
import { asText, type DataRecord, isRecord, readRecord, readText } from '../core/data.ts'

/** What the version file says of one platform. */
export interface PlatformRelease {
  storeid: string
  latest: string
  oldestsupported?: string
  /** Installed version to "mustupdate" or "skipupdate". */
  exceptions: DataRecord
}

export interface VersionFile {
  /** By the platform names that phones report. */
  updateDB: DataRecord
  /** Agreements accepted before this time count for nothing, ms since 1970. */
  latestEulaTimestamp?: number
  portalUrl?: string
}

export function readVersionFile(file: unknown): VersionFile {
  const { updateDB, latestEulaTimestamp, portalUrl } = readRecord(file)
  return {
    updateDB: readRecord(updateDB),
    latestEulaTimestamp: Number(latestEulaTimestamp) || undefined,
    portalUrl: readText(portalUrl) || undefined,
  }
}

export function readRelease(record: unknown): PlatformRelease | undefined {
  if (!isRecord(record)) return undefined
  const { storeid, latest, oldestsupported, exceptions } = record
  return {
    storeid: asText(storeid),
    latest: asText(latest),
    oldestsupported: asText(oldestsupported) || undefined,
    exceptions: readRecord(exceptions),
  }
}

/** Whether the installed version may no longer run; undefined where the release leaves the matter as it was. */
export function forcesUpgrade(release: PlatformRelease, installed: string): boolean | undefined {
  const { latest, oldestsupported, exceptions } = release
  if (!latest || CompareVersions(latest, installed, true) === 0) return undefined
  const exception = exceptions[installed]
  if (exception !== undefined) return exception === 'mustupdate' || (exception === 'skipupdate' ? false : undefined)
  return oldestsupported ? CompareVersions(installed, oldestsupported, false) < 0 : undefined
}
