/*
 * Blurs a picture in two passes, first along its rows and then along its columns, with the same
 * weights. That takes two lines of weights per pixel and not a whole square of them.
 */
#include "GaussianBlur.h"

#include <cmath>
#include <vector>

static std::vector<float> gaussianWeights(qreal deviation)
{
    // Beyond three deviations the curve is almost 0. A deviation of 2 gives a reach of 6 and 13
    // weights. It must be above 0, as the curve divides by its square.
    const int reach = int(std::ceil(3 * deviation));
    std::vector<float> weights;
    float sum = 0;
    for (int distance = -reach; distance <= reach; ++distance) {
        weights.push_back(float(std::exp(-distance * distance / (2 * deviation * deviation))));
        sum += weights.back();
    }
    // The weights add up to 1, so an even area keeps its value.
    for (float &weight : weights)
        weight /= sum;
    return weights;
}

/// Blurs along the rows and turns the picture over, so that a second call blurs along the columns.
static QImage blurredRowsAsColumns(const QImage &picture, const std::vector<float> &weights)
{
    const int reach = int(weights.size()) / 2;
    const int channels = picture.depth() / 8;
    QImage result(picture.height(), picture.width(), picture.format());
    uchar *const target = result.bits();
    const qsizetype targetLine = result.bytesPerLine();
    // The zeros at both ends are never overwritten. They are the nothing outside the picture, and
    // spare the loop a check at the edges.
    std::vector<float> row(size_t(picture.width() + 2 * reach) * size_t(channels));
    for (int y = 0; y < picture.height(); ++y) {
        std::copy_n(picture.constScanLine(y), picture.width() * channels, row.begin() + reach * channels);
        for (int x = 0; x < picture.width(); ++x) {
            for (int channel = 0; channel < channels; ++channel) {
                float sum = 0.5f;
                // The pixels start at reach, so the middle weight meets pixel x itself.
                for (size_t i = 0; i < weights.size(); ++i)
                    sum += row[(size_t(x) + i) * size_t(channels) + size_t(channel)] * weights[i];
                // The 0.5 in the sum makes this cast round: 99.7 becomes 100.2 and then 100.
                target[x * targetLine + y * channels + channel] = uchar(sum);
            }
        }
    }
    return result;
}

QImage blurred(const QImage &picture, qreal deviation)
{
    const std::vector<float> weights = gaussianWeights(deviation);
    return blurredRowsAsColumns(blurredRowsAsColumns(picture, weights), weights);
}
