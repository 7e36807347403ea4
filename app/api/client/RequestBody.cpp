/*
 * Joins buffers and files into one device that is read from front to back. All parts are opened at
 * once, so a file that cannot be opened throws before anything is sent.
 */
#include "RequestBody.h"

#include "api/client/ApiException.h"

#include <QBuffer>
#include <QFile>

static std::unique_ptr<QIODevice> opened(const BodyPart &part)
{
    std::unique_ptr<QIODevice> device;
    if (part.path.isEmpty()) {
        auto buffer = std::make_unique<QBuffer>();
        buffer->setData(part.data);
        device = std::move(buffer);
    } else {
        device = std::make_unique<QFile>(part.path);
    }
    if (!device->open(QIODevice::ReadOnly))
        throw ApiException(-1, "fileOpenError");
    return device;
}

RequestBody::RequestBody(const QList<BodyPart> &parts)
{
    for (const BodyPart &part : parts) {
        m_parts.push_back(opened(part));
        m_size += m_parts.back()->size();
    }
    open(ReadOnly | Unbuffered);
}

qint64 RequestBody::readData(char *target, qint64 most)
{
    for (; m_present < m_parts.size(); ++m_present) {
        // One call never spans two parts: with 10 and 5 bytes, it gives 10, then 5, then -1.
        const qint64 count = m_parts[m_present]->read(target, most);
        if (count != 0)
            return count;
    }
    return -1;
}
