const baseAddress = String(import.meta.env.VITE_DOCS_BASE_URL ?? '').replace(/\/+$/, '')

if (!baseAddress) {
  console.warn('未设置帮助中心地址 VITE_DOCS_BASE_URL：帮助入口已隐藏，文档链接改用相对路径。')
}

/** Where the help centre is; null where the application was built without one. */
export const helpCenterAddress = baseAddress ? `${baseAddress}/` : null
