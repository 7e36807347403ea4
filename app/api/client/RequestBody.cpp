#include "RequestBody.h"

#include <algorithm>

RequestBody::RequestBody(const QByteArray &data)
    : m_data(data)
{
    open(ReadOnly | Unbuffered);
}

qint64 RequestBody::readData(char *target, qint64 most)
{
    const qint64 count = std::min(most, m_data.size() - m_read);
    std::copy_n(m_data.constData() + m_read, count, target);
    m_read += count;
    return count;
}
