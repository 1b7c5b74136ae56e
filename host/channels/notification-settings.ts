const settingsAddresses: Readonly<Record<string, string>> = {
  darwin: 'x-apple.systempreferences:com.apple.preference.notifications',
  win32: 'ms-settings:notifications',
}

/** Whether the operating system's notification settings could be opened. */
export async function openNotificationSettings(
  platform: string,
  openAddress: (address: string) => Promise<void>,
): Promise<boolean> {
  const address = settingsAddresses[platform]
  if (!address) return false
  return openAddress(address).then(
    () => true,
    () => false,
  )
}
