#include "Metrics.h"

#include <cmath>

void Metrics::setSize(QSizeF size)
{
    if (size == m_size)
        return;
    m_size = size;
    emit changed();
}

static qreal spareRoom(qreal width, Metrics::Breadth breadth)
{
    return breadth == Metrics::Whole ? 0 : width - (breadth == Metrics::Broad ? 1120 : 720);
}

static qreal leastMargin(qreal width) { return width < 720 ? 16 : 24; }

qreal Metrics::margin(qreal pageWidth, Breadth breadth) const
{
    return std::max(leastMargin(pageWidth), std::floor(spareRoom(pageWidth, breadth) / 2));
}

qreal Metrics::endMargin(qreal sectionWidth, Breadth breadth) const
{
    const qreal least = leastMargin(sectionWidth);
    return std::max(least, spareRoom(sectionWidth, breadth) - least);
}
