/** Whether a page can be had: its frame doesn't tell, and not every server lets others read its answers. */
export async function canBeHad(address: string): Promise<boolean> {
  try {
    return (await fetch(address)).ok;
  } catch {
    return fetch(address, { mode: 'no-cors' }).then(
      () => true,
      () => false,
    );
  }
}
