/*
 * Finds typical colours of a picture by k-means clustering over a sample of its visible pixels.
 * The first centroids are drawn well apart and then moved for a fixed number of rounds in Lab. The
 * finished clusters are averaged in RGB, merged where they give the same colour, and sorted by
 * size. If fewer than two samples turn up, a histogram of rough levels takes over.
 */
#include "PictureColors.h"

#include "conversion/ColorMeans.h"
#include "conversion/engine/PaletteTable.h"
#include "conversion/engine/VisiblePixels.h"
#include "core/tasks/ParallelFor.h"
#include "patterns/colors/NearestLook.h"

#include <QRandomGenerator>
#include <cmath>
#include <map>

namespace {

// Lab decides which cluster a sample belongs to, RGB goes into the colour that comes out.
struct Sample {
    QRgb color;
    Lab lab;
};

// Left without the root, as the order of distances stays the same and the seeding wants squares as
// weights.
double squaredDistance(const Lab &first, const Lab &second)
{
    const double lightness = first.lightness - second.lightness;
    const double a = first.a - second.a;
    const double b = first.b - second.b;
    return lightness * lightness + a * a + b * b;
}

// Needs at least one sample.
const Lab &randomSample(const std::vector<Sample> &samples, QRandomGenerator &random)
{
    return samples[random.bounded(quint32(samples.size()))].lab;
}

/// Chooses samples that lie well apart: the farther one is from those already chosen, the likelier it is next.
std::vector<Lab> seedAdaptiveCentroids(const std::vector<Sample> &samples, int count, QRandomGenerator &random)
{
    std::vector<Lab> centroids{randomSample(samples, random)};
    std::vector<double> distances(samples.size(), std::numeric_limits<double>::infinity());
    while (int(centroids.size()) < count) {
        double sum = 0;
        for (size_t i = 0; i < samples.size(); ++i) {
            // Only the newest centroid has to be compared: the list already holds the distance to
            // the nearest of the earlier ones. Infinity at the start lets the first one win.
            distances[i] = std::min(distances[i], squaredDistance(samples[i].lab, centroids.back()));
            sum += distances[i];
        }
        // Each sample now coincides with a centroid, which happens when there are fewer different
        // colours than centroids wanted. Repeated ones fill the number up, and colorsOf drops or
        // merges what comes of them.
        if (sum <= 0) {
            centroids.push_back(randomSample(samples, random));
            continue;
        }
        // Picks a sample with a chance in proportion to its distance. With distances 1, 0 and 3
        // and a rest of 2, the first leaves 1, the second still 1, and the third is taken. The
        // bound in the loop keeps to the last sample should rounding leave something over.
        double rest = random.generateDouble() * sum;
        size_t chosen = 0;
        while (chosen + 1 < samples.size() && (rest -= distances[chosen]) > 0)
            ++chosen;
        centroids.push_back(samples[chosen].lab);
    }
    return centroids;
}

/// The place of the nearest centroid for each sample.
std::vector<int> assign(const std::vector<Sample> &samples, const std::vector<Lab> &centroids)
{
    std::vector<int> nearest(samples.size());
    constexpr int part = 512;
    // Each part writes only its own stretch of the list, so the parts need no lock. 1000 samples
    // make two parts, 0 to 511 and 512 to 999.
    parallelFor(int(samples.size() + part - 1) / part, [&](int i) {
        const size_t end = std::min(samples.size(), size_t(i + 1) * part);
        for (size_t sample = size_t(i) * part; sample < end; ++sample) {
            const auto distance = [&](qsizetype place) {
                return squaredDistance(samples[sample].lab, centroids[place]);
            };
            nearest[sample] = int(placeOfSmallest(centroids.size(), distance));
        }
    });
    return nearest;
}

/// Moves each centroid to the middle of its samples, one without samples anywhere.
void moveCentroids(std::vector<Lab> &centroids, const std::vector<Sample> &samples, QRandomGenerator &random)
{
    const std::vector<int> nearest = assign(samples, centroids);
    std::vector<LabSum> sums(centroids.size());
    for (size_t i = 0; i < samples.size(); ++i)
        sums[nearest[i]].add(samples[i].lab);
    // The mean of an empty cluster would divide by zero. A random sample gives it a new chance in
    // the next round.
    for (size_t i = 0; i < centroids.size(); ++i)
        centroids[i] = sums[i].count > 0 ? sums[i].mean() : randomSample(samples, random);
}

/// The means of the clusters, the largest first. Clusters of the same colour become one.
QList<QRgb> colorsOf(std::vector<RgbSum> clusters, int count)
{
    std::ranges::stable_sort(clusters, std::greater(), &RgbSum::count);
    struct Entry {
        QRgb color;
        qint64 count;
    };
    std::vector<Entry> entries;
    for (const RgbSum &cluster : clusters) {
        if (cluster.count == 0)
            continue;
        // Clusters that differ in Lab can still round to the same RGB mean.
        const auto same = std::ranges::find(entries, cluster.mean(), &Entry::color);
        if (same == entries.end())
            entries.push_back({cluster.mean(), cluster.count});
        else
            same->count += cluster.count;
    }
    // Merging can upset the order: of clusters with 10, 8 and 5 pixels the last two may become one
    // of 13, which belongs in front.
    std::ranges::stable_sort(entries, std::greater(), &Entry::count);
    QList<QRgb> colors;
    for (const Entry &entry : entries)
        colors += entry.color;
    return colors.first(std::min<qsizetype>(count, colors.size()));
}

/// Groups a sample of the pixels by how they look.
QList<QRgb> extractAdaptivePalette(const QImage &picture, int count, const Progress &progress)
{
    const qint64 pixels = qint64(picture.width()) * picture.height();
    // Keeps the work about the same for large pictures: 1200 by 1000 pixels give a step of 10.
    // Below 48000 pixels the step is 1.
    const int step = std::max(1, int(std::sqrt(double(pixels) / 12000)));
    std::vector<Sample> samples;
    visitVisiblePixels(picture, step, [&](QRgb color) {
        samples.push_back({color, rgbToLab({double(qRed(color)), double(qGreen(color)), double(qBlue(color))})});
    });
    if (samples.size() < 2)
        return {};

    const int clusterCount = int(std::min(size_t(count), samples.size()));
    // The seed comes from the picture's size and the settings, not from chance, so the same
    // request gives the same palette.
    QRandomGenerator random(quint32(pixels + clusterCount + step));
    std::vector<Lab> centroids = seedAdaptiveCentroids(samples, clusterCount, random);
    constexpr int rounds = 12;
    for (int round = 0; round < rounds; ++round) {
        progress.reach(double(round) / rounds);
        moveCentroids(centroids, samples, random);
    }

    // The last round moved the centroids after assigning, so the samples must be assigned once
    // more before they are averaged.
    std::vector<RgbSum> clusters(centroids.size());
    const std::vector<int> nearest = assign(samples, centroids);
    for (size_t i = 0; i < samples.size(); ++i)
        clusters[nearest[i]].add(samples[i].color);
    return colorsOf(std::move(clusters), count);
}

/// For pictures in which hardly anything is visible: their colours on rough levels.
QList<QRgb> extractHistogramPalette(const QImage &picture, int count)
{
    std::map<QRgb, int> counts;
    // Keeps the upper four bits of each channel, so 0x37 counts as 0x30. Each pixel is looked at,
    // as a step could miss the few visible ones.
    visitVisiblePixels(picture, 1, [&](QRgb color) { ++counts[color & 0xFFF0F0F0]; });
    std::vector<std::pair<QRgb, int>> sorted(counts.begin(), counts.end());
    // The map yields its colours in order and the sort is stable, so colours with equal counts
    // come out in the same order each time.
    std::ranges::stable_sort(sorted, std::greater(), &std::pair<QRgb, int>::second);
    QList<QRgb> colors;
    for (const auto &[color, pixels] : sorted)
        colors += color;
    return colors.first(std::min<qsizetype>(count, colors.size()));
}

} // namespace

QList<QRgb> buildAdaptivePalette(const QImage &picture, int count, const Progress &progress)
{
    // The result is still empty if no pixel is visible at all; the caller has to deal with that.
    const QList<QRgb> colors = extractAdaptivePalette(picture, count, progress);
    return colors.isEmpty() ? extractHistogramPalette(picture, count) : colors;
}
