/** Whether the processor does the work of a graphics card, as on a virtual machine, where every frame costs it dearly. */
export function isDrawnBySoftware(gl: WebGLRenderingContext): boolean {
  const names = gl.getExtension('WEBGL_debug_renderer_info')
  const renderer: unknown = names && gl.getParameter(names.UNMASKED_RENDERER_WEBGL)
  return typeof renderer === 'string' && /swiftshader|llvmpipe|basic render/i.test(renderer)
}
