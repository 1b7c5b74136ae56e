// Loaded on demand: what the support archive uses of the compression library.
export { strToU8, zip } from 'fflate'
