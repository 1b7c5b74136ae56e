// Loaded on demand, and only with an endpoint: what the host uses of the error-reporting library.
export {
  captureException,
  captureMessage,
  getGlobalScope,
  init,
  linkedErrorsIntegration,
  nodeContextIntegration,
} from '@sentry/node'
