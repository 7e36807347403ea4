/*
 * Keeps the state of the reference picture as JSON in one entry of the settings, and the picture
 * itself as a file that the entry points to. Each method looks at the entry and changes it within
 * a single update, comparing pictures first where another program may have put in its own. An
 * entry without a value means that there is no picture.
 */
#include "StoredReferenceImage.h"

#include "core/failure/Failure.h"
#include "core/files/SafeFile.h"
#include "core/json/JsonText.h"
#include "core/settings/SettingsFile.h"

#include <QDateTime>
#include <QDir>

static const QString key = "reference_images_v1";

using Entry = std::optional<QStringList>;

static Entry entryOf(const ReferenceImageState &state) { return QStringList(writeJson(writeRecord(state))); }

/// The defaults for an entry that makes no sense.
static ReferenceImageState stateOf(const Entry &entry)
{
    if (!entry)
        return {};
    try {
        const QJsonValue json = parseJson(entry->value(0).toUtf8());
        if (json.isArray()) // from when there could be several
            return readRecord<ReferenceImageState>({{"image", json[0]}});
        QJsonObject fields = json.toObject();
        // An image that is null or otherwise no object counts as no picture, while the other
        // fields are still read.
        if (!fields["image"].isObject())
            fields.remove("image");
        return readRecord<ReferenceImageState>(fields);
    } catch (const RecordError &error) {
        qInfo("The reference picture is not known any more: %s", error.what());
        return {};
    }
}

ReferenceImageState StoredReferenceImage::read() const
{
    ReferenceImageState state;
    m_settings->update(key, [&](Entry &entry) {
        state = stateOf(entry);
        if (!state.image)
            return;
        if (!QFile::exists(state.image->localPath))
            state = {};
        // Reading also writes: an entry in the old form is stored in the present one, and an entry
        // whose file is gone is cleared.
        entry = state.image ? entryOf(state) : std::nullopt;
    });
    return state;
}

bool StoredReferenceImage::write(const ReferenceImageState &state) const
{
    return m_settings->update(key, [&](Entry &entry) {
        // If another program has put picture B in place of A, a late write about A finds B here
        // and leaves it.
        if (state.image && stateOf(entry).image == state.image)
            entry = entryOf(state);
    });
}

ReferenceImage StoredReferenceImage::add(const QByteArray &bytes, const QString &fileName, const QString &folder,
                                         ReferenceImageState state) const
{
    static const QStringList known{"jpg", "jpeg", "png", "gif", "webp", "bmp"};
    const QString ending = QFileInfo(fileName).suffix().toLower();
    const auto pathOf = [&](qint64 id) {
        // "photo.PNG" becomes ref_<id>.png, while "scan.tiff" or a name without an ending gets
        // jpg.
        return QString("%1/ref_%2.%3").arg(folder).arg(id).arg(known.contains(ending) ? ending : "jpg");
    };
    qint64 id = QDateTime::currentMSecsSinceEpoch();
    // Counts on from the present millisecond until the name is free, so no existing file is
    // overwritten.
    while (QFile::exists(pathOf(id)))
        ++id;

    state.image = {QString::number(id), pathOf(id)};
    const QString &path = state.image->localPath;
    // The file comes before the entry, so that the entry does not point to a file that was never
    // written. If the entry fails, the file goes again.
    if (!replaceFile(path, bytes))
        throw Failure(path + " cannot be written", "editorRefAddFailed");
    if (!m_settings->update(key, [&](Entry &entry) { entry = entryOf(state); })) {
        QFile::remove(path);
        throw Failure("the settings cannot be written", "editorRefAddFailed");
    }
    return *state.image;
}

void StoredReferenceImage::remove(const ReferenceImage &image) const
{
    m_settings->update(key, [&](Entry &entry) {
        if (stateOf(entry).image == image)
            entry.reset();
    });
    QFile::remove(image.localPath);
}
