/** What packages are made of, and with it the station types that take them. */
export const materials = {
  plastic: material('Plastic', ['plastic'], 'Rinse it quickly and put the cap back on.'),
  carton: material('Carton', ['paper'], 'Fold it flat, so that more of them fit.'),
  metal: material('Metal', ['metal'], 'Press the loose lid into the can.'),
  glass: material('Glass', ['glass'], 'Take off the lid: it goes with metal or plastic.'),
  /** Packages that the service doesn't know: every station takes them. */
  unknown: { _id: 'unknown', station_types_id: [] as string[], ignore_conditions: true },
};

export type MaterialName = keyof typeof materials;

function material(name: string, station_types_id: string[], desc: string) {
  const id = name.toLowerCase();
  return {
    _id: id,
    name,
    image: `/pictures/type-${station_types_id[0]}.png`,
    station_types_id,
    ignore_conditions: false,
    recycle_information: [{ data: { title: `Sort it as ${id}`, desc } }],
  };
}
