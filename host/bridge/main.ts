import { contextBridge, ipcRenderer } from 'electron'
import { createDesktop } from './desktop'

contextBridge.exposeInMainWorld('desktop', createDesktop(ipcRenderer, process))
