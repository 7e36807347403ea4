#include "RecoveryFile.h"

#include "core/failure/Failure.h"
#include "core/files/SafeFile.h"
#include "patterns/document/DocumentRows.h"

#include <QDataStream>
#include <QDir>

/// The same rows as in the library: a project file would lose the colours that are not painted yet.
static QVariantMap rowsOf(const PatternDocument &document)
{
    QVariantList frames;
    for (const PatternFrame &frame : document.frames) {
        QVariantList layers;
        for (const PatternLayer &layer : frame.layers)
            layers += layerToRow(layer, frame.id);
        frames += QVariantMap{{"frame", frameToRow(frame, document.id)}, {"layers", layers}};
    }
    return {{"document", documentToRow(document)}, {"frames", frames}};
}

static PatternDocument documentOf(const QVariantMap &rows)
{
    QList<PatternFrame> frames;
    for (const QVariant &entry : rows["frames"].toList()) {
        QList<PatternLayer> layers;
        for (const QVariant &layer : entry.toMap()["layers"].toList())
            layers += readLayerRow(layer.toMap());
        frames += readFrameRow(entry.toMap()["frame"].toMap(), layers);
    }
    return readDocumentRow(rows["document"].toMap(), frames);
}

RecoveryFile::RecoveryFile(const QString &path)
    : m_path(path)
    , m_lock(path + ".lock")
{
}

qint64 RecoveryFile::write(const PatternDocument &document)
{
    constexpr int longest = 1000; // another program that starts may look at the file for a moment
    if (!m_lock.isLocked() && !m_lock.tryLock(longest))
        throw Failure("no lock for " + m_path);
    QByteArray bytes;
    QDataStream stream(&bytes, QIODevice::WriteOnly);
    stream.setVersion(QDataStream::Qt_6_0);
    stream << rowsOf(document);
    bytes = qCompress(bytes, 1); // to a fifth; more would take far longer
    writeFile(m_path, [&](QIODevice &file) { return file.write(bytes) == bytes.size(); });
    return bytes.size();
}

std::optional<PatternDocument> RecoveryFile::read()
{
    QFile file(m_path);
    if (!m_lock.tryLock(0) || !file.exists())
        return std::nullopt;
    QByteArray bytes = file.open(QFile::ReadOnly) ? file.readAll() : QByteArray();
    // Earlier versions did not pack them: they began with the number of their two parts.
    if (!bytes.startsWith(QByteArray("\0\0\0\2", 4)))
        bytes = qUncompress(bytes);
    QDataStream stream(bytes);
    stream.setVersion(QDataStream::Qt_6_0);
    QVariantMap rows;
    if ((stream >> rows).status() != QDataStream::Ok)
        throw Failure(m_path + " is damaged");
    return documentOf(rows);
}

void RecoveryFile::remove()
{
    // A crash may have left the beginning of another version as well.
    const QFileInfo file(m_path);
    for (const QString &name : file.dir().entryList({file.fileName() + '*'}, QDir::Files)) {
        if (!name.endsWith(".lock"))
            insist([&] { return file.dir().remove(name); });
    }
    m_lock.unlock(); // or its file stays after a crash
}
