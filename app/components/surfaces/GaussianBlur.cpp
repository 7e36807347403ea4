#include "GaussianBlur.h"

#include <cmath>
#include <vector>

static std::vector<float> gaussianWeights(qreal deviation)
{
    const int reach = int(std::ceil(3 * deviation));
    std::vector<float> weights;
    float sum = 0;
    for (int distance = -reach; distance <= reach; ++distance) {
        weights.push_back(float(std::exp(-distance * distance / (2 * deviation * deviation))));
        sum += weights.back();
    }
    for (float &weight : weights)
        weight /= sum;
    return weights;
}

/// Blurs along the rows and turns the picture over, so that a second call blurs
/// along the columns.
static QImage blurredRowsAsColumns(const QImage &mask, const std::vector<float> &weights)
{
    const int reach = int(weights.size()) / 2;
    QImage result(mask.height(), mask.width(), QImage::Format_Alpha8);
    std::vector<float> row(size_t(mask.width() + 2 * reach));
    for (int y = 0; y < mask.height(); ++y) {
        std::copy_n(mask.constScanLine(y), mask.width(), row.begin() + reach);
        for (int x = 0; x < mask.width(); ++x) {
            float sum = 0.5f;
            for (size_t i = 0; i < weights.size(); ++i)
                sum += row[size_t(x) + i] * weights[i];
            result.scanLine(x)[y] = uchar(sum);
        }
    }
    return result;
}

QImage blurredMask(const QImage &mask, qreal deviation)
{
    const std::vector<float> weights = gaussianWeights(deviation);
    return blurredRowsAsColumns(blurredRowsAsColumns(mask, weights), weights);
}
