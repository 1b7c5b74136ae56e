import './pretend'

import '@/host/start/main'

import { app } from '../system/app'

setImmediate(() => app.becomeReady())
