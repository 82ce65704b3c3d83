/** Passes the start gate: as a customer of the local services, or as a guest. */
export async function passGate(page, member) {
  if (!member) {
    await page.getByRole('button', { name: /continue as guest|ゲストとして/i }).click();
    return;
  }
  await page.getByRole('button', { name: /^(sign in|サインイン|ログイン)$/i }).click();
  const email = page.frameLocator('iframe').getByRole('textbox');
  await email.fill(`${member}@corla.test`);
  await email.press('Enter');
  await page.getByRole('tablist').first().waitFor();
}
