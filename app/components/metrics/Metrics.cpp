#include "Metrics.h"

void Metrics::setSize(QSizeF size)
{
    if (size == m_size)
        return;
    m_size = size;
    emit changed();
}
