type StationType = { id: string; name: string; description: string };

const TYPES: StationType[] = [
  { id: 'plastic', name: 'Plastic', description: 'Bottles, trays, bags and wrappers made of plastic.' },
  { id: 'paper', name: 'Paper and carton', description: 'Cartons, boxes and paper bags, folded flat.' },
  { id: 'metal', name: 'Metal', description: 'Tins, tubes, lids and foil.' },
  { id: 'glass', name: 'Glass', description: 'Bottles and jars without their lids.' },
];

/** The classes of material that a station can take, each under its id. */
export const stationTypes = TYPES.map(({ id, name, description }) => ({
  _id: id,
  data: {
    name,
    description,
    image: { source: `/pictures/type-${id}.png` },
    import_name: id,
    supported_station_information: [
      'recycling_station',
      'private_bin',
      ...(id === 'plastic' ? ['public_trash_can'] : []),
    ],
    show_for_user: true,
  },
}));

export const allTypes = TYPES.map(({ id }) => id);
