/*
 * Draws the marks of the family's children as one line each, with a legend below. The answer about
 * grades is turned into points by gradesChart, and the place of a child in that answer then ties
 * together its line, its name and its colour. A read problem comes first, then the chart if there
 * are series, then a line saying that no mark exists yet.
 */
import ShowChart from '@mui/icons-material/ShowChart';
import { styled } from '@mui/material/styles';
import { kidLabel } from '../../../../core/rules/children';
import type { ChildGrades } from '../../../../core/server/endpoints/grades';
import { objects, text } from '../../../../core/server/readers';
import { Unavailable } from '../../../exchange/unavailable';
import { Card2 } from '../../../kit/cards';
import { Legend } from '../../../kit/figures/legend';
import { LineChart } from '../../../kit/figures/line_chart';
import { Nothing } from '../../../kit/notices';
import { PK, tonec } from '../../../theme/palette';
import type { FamilyHome } from './family_home';
import { gradesChart } from './grades_chart';

const colors = ['#2F6BF0', '#8B5CF6', '#14A37F', '#F08C1A'].map(tonec);

/** The validated marks of all the children over time. */
export function GradesCard({ home: { grades, today } }: { home: FamilyHome }) {
  // When grades could not be read this is an empty list, so the chart comes out empty too and the
  // card can still work out its title line.
  const children = objects<ChildGrades>(grades.answer?.children);
  const chart = gradesChart(children, today);
  // Colours go round: with four of them, the fifth child (place 4) gets the first one again. Lines
  // and legend must both use this function, and neither list may be filtered or sorted alone, or
  // names and colours would no longer match.
  const colorOf = (place: number) => colors[place % colors.length]!;
  return (
    <Card2
      icon={ShowChart}
      color={tonec('#2563EB')}
      title="Évolution des notes"
      trailing={<Small>{chart.period ?? 'Année'}</Small>}
    >
      {grades.problem ? (
        <Unavailable
          problem={grades.problem}
          refusal="Le droit de consulter les notes ne vous a pas été accordé."
        />
      ) : chart.series.length > 0 ? (
        <>
          <LineChart
            series={chart.series.map((points, place) => ({
              name: kidLabel(children[place]!),
              color: colorOf(place),
              points,
            }))}
            labels={chart.labels}
          />
          <Names>
            {children.map((child, place) => (
              <Legend key={text(child.studentId)} color={colorOf(place)}>
                {kidLabel(child)}
              </Legend>
            ))}
          </Names>
          <Small>Notes validées, ramenées sur 20. La moyenne officielle est celle du bulletin.</Small>
        </>
      ) : (
        <Nothing>
          Aucune note validée pour le moment. Les notes apparaissent ici dès leur validation par
          l’établissement.
        </Nothing>
      )}
    </Card2>
  );
}

const Small = styled('span')({ display: 'block', color: PK.muted, fontSize: 12 });

const Names = styled('div')({ display: 'flex', flexWrap: 'wrap', columnGap: 14, marginBottom: 6 });
