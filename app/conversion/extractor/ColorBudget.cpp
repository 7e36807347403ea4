#include "ColorBudget.h"

#include "conversion/ColorMeans.h"
#include "conversion/extractor/EvenColor.h"
#include "core/tasks/ParallelFor.h"
#include "patterns/colors/NearestLook.h"

namespace {

/// The eye looks for details, and sees at once when white is not white. All else gets by with fewer colours.
double weightOf(const ExtractCell &cell) { return cell.isDetail || cell.look.lightness > 97 ? 12 : 1; }

/// Cells that the same bead of the whole palette shows best.
struct Group {
    LabSum looks;
    double weight = 0;
};

std::vector<Group> groupCells(const CellGrid &cells, const PreparedPalette &palette, const std::vector<int> &all)
{
    std::vector<int> nearest(cells.count());
    parallelFor(cells.rows, [&](int row) {
        for (int place = row * cells.columns, end = place + cells.columns; place < end; ++place)
            nearest[place] = palette.nearestPaletteIndex(cells[place].look, all);
    });
    std::vector<Group> groups(all.size());
    for (int place = 0; place < cells.count(); ++place) {
        if (!cells[place].empty) {
            groups[nearest[place]].looks.add(cells[place].look);
            groups[nearest[place]].weight += weightOf(cells[place]);
        }
    }
    return groups;
}

/// What is lost when a group is shown in a bead.
class Losses {
public:
    Losses(const std::vector<Group> &groups, const PreparedPalette &palette)
        : m_beads(int(palette.entries().size()))
    {
        for (const Group &group : groups) {
            if (group.weight == 0)
                continue;
            const WantedColor wanted(group.looks.mean());
            for (int bead = 0; bead < m_beads; ++bead)
                m_losses.push_back(group.weight * palette.lossOf(wanted, bead));
        }
    }

    int beads() const { return m_beads; }
    int groups() const { return int(m_losses.size()) / m_beads; }
    double of(int group, int bead) const { return m_losses[size_t(group) * m_beads + bead]; }
    /// The place of the best of some beads.
    qsizetype bestFor(int group, const std::vector<int> &beads) const
    {
        return placeOfSmallest(qsizetype(beads.size()), [&](qsizetype i) { return of(group, beads[i]); });
    }

private:
    int m_beads;
    std::vector<double> m_losses;
};

/// Leaves out the bead that the others replace best.
void dropLeastMissed(std::vector<int> &kept, const Losses &losses)
{
    std::vector<double> missed(kept.size());
    for (int group = 0; group < losses.groups(); ++group) {
        double best = std::numeric_limits<double>::infinity();
        double second = best;
        size_t place = 0;
        for (size_t i = 0; i < kept.size(); ++i) {
            const double loss = losses.of(group, kept[i]);
            if (loss < best) {
                second = std::exchange(best, loss);
                place = i;
            } else {
                second = std::min(second, loss);
            }
        }
        missed[place] += second - best;
    }
    kept.erase(kept.begin() + (std::ranges::min_element(missed) - missed.begin()));
}

/// Exchanges each bead for the one that shows all its groups best.
void settle(std::vector<int> &kept, const Losses &losses)
{
    std::vector<std::vector<int>> groupsOf(kept.size());
    for (int group = 0; group < losses.groups(); ++group)
        groupsOf[losses.bestFor(group, kept)].push_back(group);
    for (size_t i = 0; i < kept.size(); ++i) {
        if (groupsOf[i].empty())
            continue;
        kept[i] = int(placeOfSmallest(losses.beads(), [&](qsizetype bead) {
            double sum = 0;
            for (const int group : groupsOf[i])
                sum += losses.of(group, int(bead));
            return sum;
        }));
    }
}

} // namespace

std::vector<int> reduceToBudget(const CellGrid &cells, const PreparedPalette &palette, int budget)
{
    std::vector<int> all(palette.entries().size());
    std::iota(all.begin(), all.end(), 0);
    const std::vector<Group> groups = groupCells(cells, palette, all);
    std::vector<int> kept;
    std::ranges::copy_if(all, std::back_inserter(kept), [&](int bead) { return groups[bead].weight > 0; });
    const size_t most = size_t(std::max(budget, 4));
    if (kept.size() <= most)
        return kept;

    const Losses losses(groups, palette);
    while (kept.size() > most)
        dropLeastMissed(kept, losses);
    for (int round = 0; round < 3; ++round)
        settle(kept, losses);
    return kept;
}
