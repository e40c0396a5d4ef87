const example = (kind: string, title: string, description: string, textAfter: string) => ({
  _id: kind,
  title,
  description,
  imageList: [{ _id: kind, image: { source: `/pictures/example-${kind}.png` }, textAfter }],
});

/** The slides about what is approved and what is not. They come with the kinds of station. */
export const stationInfoScreens = [
  {
    _id: 'approve',
    data: {
      type: 'approve',
      title: 'We approve',
      stationExamples: [
        example(
          'recycling_station',
          'Recycling stations',
          'Containers that everybody may use.',
          'All containers are in the picture.',
        ),
        example(
          'private_bin',
          'Bins at home',
          'The bins in which your house sorts its waste.',
          'Taken outside, by daylight.',
        ),
      ],
    },
  },
  {
    _id: 'reject',
    data: {
      type: 'reject',
      title: 'We can’t approve',
      stationExamples: [
        example('no_bins', 'Photos without bins', 'We have to see where the packages go.', 'A fine view, but no bins.'),
      ],
    },
  },
];
