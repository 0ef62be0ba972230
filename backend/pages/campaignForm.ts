import { layout } from './html';

const fields = ['Name', 'Mobile number', 'E-mail', 'Address', 'City', 'Why do you take part?'];

/** The form of a campaign. It is taller than a phone, so it tells the app its height. */
export const campaignForm = () =>
  layout(
    `<style>
  form { gap: 24px }
  form label { display: grid; border: 0; padding: 0 }
  form input { width: 100%; height: 52px; padding: 0 16px; border: 1px solid #e3e8ee;
    border-radius: 12px; font: inherit }
</style>
<h2>Take part</h2>
<form>
  ${fields.map((field) => `<label>${field}<input></label>`).join('')}
  <p>In a real build, a form of the operator shows here.</p>
</form>`,
    200,
    'Campaign',
    "parent.postMessage(String(document.body.scrollHeight), '*')",
  );
