import { UNKNOWN_CODE } from '../../seed/packageCatalog';
import { Section } from '../parts/Section';
import { Shelf } from '../parts/Shelf';
import { useOverview } from '../service';

const THINGS = [
  { name: 'Its barcode', code: `/sandbox/barcodes/${UNKNOWN_CODE}` },
  { name: 'Its front, for the photo', picture: '/pictures/demo-bottle.png' },
];

export function PackageData() {
  const { packageFacts } = useOverview();
  return (
    <Section
      title="Unknown packages"
      hint="Scan this one, and its card asks for name, brand, material, size and a photo."
    >
      <Shelf things={THINGS} />
      {packageFacts.map(([code, { image, image_back: _back, ...answers }]) => (
        <div key={code} className="card row">
          <p>
            {code}: {[...Object.values(answers), ...(image ? ['a photo'] : [])].join(' · ')}
          </p>
        </div>
      ))}
    </Section>
  );
}
