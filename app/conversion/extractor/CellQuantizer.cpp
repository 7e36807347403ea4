#include "CellQuantizer.h"

#include "conversion/ColorMeans.h"
#include "conversion/extractor/BeadPalette.h"
#include "core/tasks/ParallelFor.h"

namespace {

struct Nearest {
    int center = 0;
    double distance = std::numeric_limits<double>::infinity();
};

Nearest nearestCenter(const std::vector<Lab> &centers, const Lab &lab)
{
    Nearest nearest;
    for (int center = 0; center < int(centers.size()); ++center) {
        if (const double distance = cie76(centers[center], lab); distance < nearest.distance)
            nearest = {center, distance};
    }
    return nearest;
}

std::vector<Nearest> nearestCenters(const std::vector<Lab> &centers, const std::vector<Lab> &labs)
{
    std::vector<Nearest> nearest(labs.size());
    parallelFor(int(labs.size()), [&](int i) { nearest[i] = nearestCenter(centers, labs[i]); });
    return nearest;
}

/// Begins in the middle and goes on with the colour that is farthest from all centers so far. No chance is involved,
/// so the same picture always gets the same colours.
std::vector<Lab> seedCenters(const std::vector<Lab> &labs, int wanted)
{
    LabSum all;
    for (const Lab &lab : labs)
        all.add(lab);
    std::vector<Lab> centers = {all.mean()};
    std::vector<double> distances(labs.size(), std::numeric_limits<double>::infinity());
    while (int(centers.size()) < wanted) {
        size_t farthest = 0;
        for (size_t i = 0; i < labs.size(); ++i) {
            distances[i] = std::min(distances[i], cie76(centers.back(), labs[i]));
            if (distances[i] > distances[farthest])
                farthest = i;
        }
        if (distances[farthest] <= 0)
            break;
        centers.push_back(labs[farthest]);
    }
    return centers;
}

/// Moves the centers into the middle of the colours around them, until they rest.
void refineCenters(std::vector<Lab> &centers, const std::vector<Lab> &labs)
{
    for (int round = 0; round < 10; ++round) {
        const std::vector<Nearest> nearest = nearestCenters(centers, labs);
        std::vector<LabSum> around(centers.size());
        for (size_t i = 0; i < labs.size(); ++i)
            around[nearest[i].center].add(labs[i]);

        double moved = 0;
        for (size_t center = 0; center < centers.size(); ++center) {
            if (around[center].count == 0)
                continue;
            const Lab mean = around[center].mean();
            moved += cie76(centers[center], mean);
            centers[center] = mean;
        }
        if (moved / double(centers.size()) < 0.35)
            break;
    }
}

} // namespace

void quantizeCells(CellGrid &cells, int budget)
{
    std::vector<int> places;
    for (int place = 0; place < cells.count(); ++place) {
        if (!cells[place].empty)
            places.push_back(place);
    }
    const int wanted = std::clamp(budget, 4, 64);
    if (wanted >= int(places.size()))
        return;

    std::vector<Lab> labs(places.size());
    parallelFor(int(places.size()), [&](int i) { labs[i] = labFromRgb(cells[places[i]].color); });
    std::vector<Lab> centers = seedCenters(labs, wanted);
    refineCenters(centers, labs);

    // A center stands for the colour of the picture that comes closest to it.
    const std::vector<Nearest> nearest = nearestCenters(centers, labs);
    struct Representative {
        QRgb color = 0;
        double distance = std::numeric_limits<double>::infinity();
    };
    std::vector<Representative> representatives(centers.size());
    for (size_t i = 0; i < places.size(); ++i) {
        if (auto &best = representatives[nearest[i].center]; nearest[i].distance < best.distance)
            best = {cells[places[i]].color, nearest[i].distance};
    }
    for (size_t i = 0; i < places.size(); ++i) {
        ExtractCell &cell = cells[places[i]];
        if (!cell.isProtected() || !isStrong(cell.color))
            cell.color = representatives[nearest[i].center].color;
    }
}
