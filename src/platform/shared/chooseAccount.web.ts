import { colors } from '#/assets/colors';
import { backButton } from '../backButton';
import type { OfferedAccount } from './pageMessages';
import { sandboxOrigin } from './sandboxOrigin';
import { showNotice } from './showNotice';
import { swallowSecondTap } from './swallowSecondTap';
import { SYSTEM_FONTS } from './systemFonts';

const STYLE = `
  .account-chooser {
    box-sizing: border-box; width: min(340px, 100vw - 32px); max-width: none; padding: 20px 8px 8px; border: 0;
    border-radius: 20px; background: ${colors.BACKGROUND_WHITE}; color: ${colors.TEXT_BLACK};
    font: 13px/1.4 ${SYSTEM_FONTS.text}; box-shadow: 0 8px 32px #0005;
  }
  .account-chooser::backdrop { background: #0008; }
  .account-chooser h2 { margin: 0 12px 4px; font: 20px/1.25 ${SYSTEM_FONTS.title}; }
  .account-chooser p { margin: 0 12px 8px; color: ${colors.TEXT_GREY_MEDIUM}; }
  .account-chooser button {
    display: grid; width: 100%; min-height: 44px; align-content: center; padding: 8px 12px; border: 0;
    border-radius: 12px; background: none; color: inherit; font: inherit; text-align: left; cursor: pointer;
  }
  .account-chooser button:hover { background: ${colors.MAIN_GRAY_100}; }
  .account-chooser button:focus-visible { outline: 2px solid ${colors.BORDER_CONFIRM}; }
  .account-chooser b { font: 16px/1.4 ${SYSTEM_FONTS.control}; }
  .account-chooser i { color: ${colors.BRAND_GREEN_DARK}; font-style: normal; }
  .account-chooser button:last-child { justify-content: center; color: ${colors.TEXT_GREY_MEDIUM}; }
`;

type Service = 'Google' | 'Facebook' | 'Apple';

function element<Tag extends keyof HTMLElementTagNameMap>(tag: Tag, ...content: (Node | string)[]) {
  const made = document.createElement(tag);
  made.append(...content);
  return made;
}

async function fetchAccounts(service: Service): Promise<OfferedAccount[]> {
  try {
    const answer = await fetch(`${sandboxOrigin()}/sandbox/accounts/${service.toLowerCase()}`);
    if (!answer.ok) throw new Error(`The sandbox answered with status ${answer.status}`);
    return (await answer.json()).result;
  } catch (failure) {
    showNotice(`In a browser the sandbox stands in for ${service}, and it doesn’t answer.`);
    throw failure;
  }
}

/** Stands in for the service's own question. Answers null when it is closed in any way but with an account. */
export async function chooseAccount(service: Service): Promise<OfferedAccount | null> {
  const accounts = await fetchAccounts(service);
  const title = `Sign in with ${service}`;
  const choice = (token: string, ...lines: Node[]) =>
    Object.assign(element('button', ...lines), { onclick: () => dialog.close(token) });

  const dialog = element(
    'dialog',
    element('style', STYLE),
    element('h2', title),
    element('p', `A phone asks ${service} here. These accounts are the sandbox’s.`),
    ...accounts.map(({ token, fullname, email, hint }) =>
      choice(token, element('b', fullname), element('span', email), element('i', hint)),
    ),
    choice('', element('b', 'Cancel')),
  );
  dialog.className = 'account-chooser';
  dialog.ariaLabel = title;
  dialog.setAttribute('closedby', 'closerequest');
  swallowSecondTap(dialog);
  document.body.append(dialog);
  dialog.showModal();

  const releaseBackButton = backButton.subscribe(() => {
    dialog.close();
    return true;
  });
  await new Promise((resolve) => dialog.addEventListener('close', resolve));
  releaseBackButton();
  dialog.remove();
  return accounts.find(({ token }) => token === dialog.returnValue) ?? null;
}
