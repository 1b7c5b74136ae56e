/** The search puts the focus on the setting that it led to. */
export const foundSettingClass =
  'outline-none focus-visible:outline-2 focus-visible:outline-ring focus-visible:outline-solid focus-visible:outline-offset-4'
