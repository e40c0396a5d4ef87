import { useId } from 'react';

type Props<Option> = { label: string; options: Option[]; chosen?: Option; onChoose: (option: Option) => void };

/** A switch with a few positions. */
export function Choice<Option extends string>({ label, options, chosen, onChoose }: Props<Option>) {
  const name = useId();
  return (
    <div className="choice card" role="radiogroup" aria-label={label}>
      {options.map((option) => (
        <label key={option}>
          <input type="radio" name={name} checked={option === chosen} onChange={() => onChoose(option)} />
          {option}
        </label>
      ))}
    </div>
  );
}
