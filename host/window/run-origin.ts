import { app } from 'electron'
import { decideRendererOrigin, PAGE_ORIGIN_VARIABLE, rendererBaseUrl } from './page-origin'

/** Decided once, when the host loads, and the same for the whole run. */
export const rendererOrigin = decideRendererOrigin(app.isPackaged, process.env[PAGE_ORIGIN_VARIABLE])

export const pageBaseUrl = rendererBaseUrl(rendererOrigin)

export const isDevelopmentRun = rendererOrigin.kind === 'configured'
