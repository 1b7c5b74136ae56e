// NOT BUILT
export function setSoundCuesEnabled(_enabled: boolean): void {}
