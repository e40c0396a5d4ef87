const byId = (id) => document.getElementById(id);

/** What the service does to the app, as disturbances of its answers. */
const MODES = { fine: null, slow: { delay: 2500 }, failing: { status: 503 }, gone: { drop: true } };

const steer = (name, argument) =>
  fetch(`/sandbox/${name}`, {
    method: 'POST',
    ...(argument && { headers: { 'content-type': 'application/json' }, body: JSON.stringify(argument) }),
  });

async function overview() {
  const answer = await fetch('/sandbox/overview');
  return (await answer.json()).result;
}

function fitPhone() {
  document.documentElement.style.setProperty('--fit', Math.min(1, (window.innerHeight - 48) / 868));
}

function showLogin(login) {
  for (const [id, text] of Object.entries(login)) {
    const button = byId(id);
    button.textContent = text;
    button.onclick = async () => {
      await navigator.clipboard.writeText(text);
      button.classList.add('copied');
      setTimeout(() => button.classList.remove('copied'), 1200);
    };
  }
}

function showPackages(packages) {
  byId('packages').replaceChildren(
    ...packages.map(({ name, barcode }) => {
      const link = Object.assign(document.createElement('a'), { href: barcode, download: `${name}.png` });
      link.append(Object.assign(new Image(), { src: barcode, alt: '' }), name);
      const item = document.createElement('li');
      item.append(link);
      return item;
    }),
  );
}

/** Codes that the service would send by e-mail or SMS. */
function showMessages(messages) {
  byId('messages').replaceChildren(
    ...messages.map(({ purpose, to, code }) =>
      Object.assign(document.createElement('li'), { textContent: `${purpose}, sent to ${to}: ${code}` }),
    ),
  );
}

const { appUrl, login, packages, messages, disturbances } = await overview();

// On a phone the app is the page.
if (appUrl && window.matchMedia('(max-width: 640px)').matches) window.location.replace(appUrl);

fitPhone();
window.addEventListener('resize', fitPhone);
if (appUrl) byId('app').src = appUrl;
byId(appUrl ? 'app' : 'no-app').hidden = false;
showLogin(login);
showPackages(packages);
showMessages(messages);
setInterval(async () => !document.hidden && showMessages((await overview()).messages), 3000);

for (const input of document.querySelectorAll('[name=mode]')) {
  const disturbance = MODES[input.value];
  if (disturbance && JSON.stringify(disturbance) === JSON.stringify(disturbances.at(-1))) input.checked = true;
  input.onchange = async () => {
    await steer('calm');
    if (disturbance) await steer('disturb', disturbance);
  };
}

byId('reset').onclick = async () => {
  await steer('reset');
  window.location.reload();
};

byId('stations').onclick = ({ currentTarget: button }) =>
  navigator.geolocation.getCurrentPosition(async ({ coords }) => {
    await steer('openStations', { lat: coords.latitude, lng: coords.longitude });
    button.classList.add('copied');
  });
