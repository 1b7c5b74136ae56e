// A classic script that the page document loads before its style sheets, so that the first frame is already in the
// system's light or dark. The content policy forbids inline scripts.
;(function bootstrapTheme() {
  const dark = window.matchMedia?.('(prefers-color-scheme: dark)').matches === true
  document.documentElement.classList.toggle('dark', dark)
  document.documentElement.dataset.mode = dark ? 'dark' : 'light'
})()
