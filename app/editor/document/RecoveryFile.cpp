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

void RecoveryFile::write(const PatternDocument &document)
{
    constexpr int longest = 1000; // another program that starts may look at the file for a moment
    if (!m_lock.isLocked() && !m_lock.tryLock(longest))
        throw Failure("no lock for " + m_path);
    writeFile(m_path, [rows = rowsOf(document)](QIODevice &file) {
        QDataStream stream(&file);
        stream.setVersion(QDataStream::Qt_6_0);
        return (stream << rows).status() == QDataStream::Ok;
    });
}

std::optional<PatternDocument> RecoveryFile::read()
{
    QFile file(m_path);
    if (!m_lock.tryLock(0) || !file.exists())
        return std::nullopt;
    QDataStream stream(&file);
    stream.setVersion(QDataStream::Qt_6_0);
    QVariantMap rows;
    if (!file.open(QFile::ReadOnly) || (stream >> rows).status() != QDataStream::Ok)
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
