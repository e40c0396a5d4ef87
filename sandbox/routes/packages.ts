import { fields } from '../fields';
import { Refusal } from '../Refusal';
import { applyPackageFacts, type PackageFacts } from '../scan';
import { materials } from '../seed/materials';
import { knownMaterials, packageTypes } from '../seed/packageCatalog';
import { receiveUpload } from '../uploads';
import type { Routes } from './Routes';

const QUESTIONS = ['package_name', 'brand_name', 'material', 'package_size', 'package_wrapper_type'];

/** What users tell about packages that the service doesn't know. A package's id is its code. */
export const packageRoutes: Routes = (app, { state }) => {
  function note(code: string | undefined, facts: PackageFacts) {
    if (!code || state.packages.some((known) => known.code === code)) {
      throw new Refusal('package_not_open', 'Nothing can be added to this package.');
    }
    const told = { ...state.packageFacts.get(code), ...facts };
    state.packageFacts.set(code, told);
    for (const scan of state.scans) if (scan.code === code) applyPackageFacts(scan, told);
    return { result: { _id: code, data: told } };
  }

  app.get('/packageCategories', () => ({
    results: [...new Set(state.packages.map(({ category = 'Food' }) => category))].map((name) => ({
      _id: name,
      data: { name },
    })),
  }));

  app.get('/materialTypes', () => ({
    results: knownMaterials.map((_id) => ({
      _id,
      data: { name: materials[_id].name, import_name: _id, user_selectable: true },
    })),
  }));

  app.get('/packageWrapperTypes', () => ({
    results: Object.entries(packageTypes).map(([name, supported_on_material_id]) => ({
      _id: name.toLowerCase(),
      data: { name, import_name: name.toLowerCase(), supported_on_material_id },
    })),
  }));

  app.post('/packages/crowdsourced', async (request) => {
    const texts = new Map<string, string>();
    for await (const part of request.parts()) {
      if (part.type === 'file') throw new Refusal('invalid_upload', 'A photo has a route of its own.');
      texts.set(part.fieldname, String(part.value));
    }
    const facts = Object.fromEntries([...texts].filter(([name]) => QUESTIONS.includes(name)));
    if (facts.material && !knownMaterials.some((id) => id === facts.material)) {
      throw new Refusal('material_not_found', 'There is no such material.');
    }
    return note(texts.get('code'), facts);
  });

  const params = fields({ packageId: 'text', type: 'text' });
  app.patch('/packages/image/:packageId/:type', { schema: { params } }, async (request) => {
    const { packageId, type } = request.params;
    const { source } = await receiveUpload(request, state);
    return note(packageId, { [type === 'back' ? 'image_back' : 'image']: source });
  });
};
