#pragma once

#include "patterns/colors/Lab.h"

#include <array>
#include <functional>
#include <limits>

/// The place with the smallest distance(place), the first of equals.
template <class Distance> qsizetype placeOfSmallest(qsizetype count, Distance distance)
{
    qsizetype place = 0;
    double smallest = std::numeric_limits<double>::infinity();
    for (qsizetype i = 0; i < count; ++i) {
        if (const double here = distance(i); here < smallest) {
            smallest = here;
            place = i;
        }
    }
    return place;
}

/// The place of the entry that looks most like a colour, the first of equals, or -1 when there are none. The true
/// difference takes long to calculate, so only the 8 entries that quickDistance(place) prefers get it.
template <class Palette, class LabOf, class QuickDistance>
int placeOfNearestLook(const Palette &palette, LabOf labOf, const Lab &color, QuickDistance quickDistance)
{
    struct Candidate {
        double distance = std::numeric_limits<double>::infinity();
        int place = -1;
    };
    std::array<Candidate, 8> candidates;
    for (int place = 0; place < int(palette.size()); ++place) {
        const double distance = quickDistance(place);
        if (distance >= candidates.back().distance)
            continue;
        size_t slot = candidates.size() - 1;
        for (; slot > 0 && candidates[slot - 1].distance > distance; --slot)
            candidates[slot] = candidates[slot - 1];
        candidates[slot] = {distance, place};
    }

    Candidate nearest;
    for (const Candidate &candidate : candidates) {
        if (candidate.place < 0)
            break;
        const Lab &lab = std::invoke(labOf, palette[candidate.place]);
        // Lightness alone is divided by 1.748 at most.
        if (std::abs(color.lightness - lab.lightness) / 1.75 >= nearest.distance)
            continue;
        if (const double difference = ciede2000(color, lab); difference < nearest.distance)
            nearest = {difference, candidate.place};
    }
    return nearest.place;
}
