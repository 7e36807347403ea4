/*
 * Keeps the user's watermark in the preferences and handles the photo that goes with it. Each
 * entry name gets an ending for the signed-in account, which reading and storing both obtain from
 * ownEnd(). A picked photo is written to a folder in the profile and only its path is returned; it
 * belongs to the watermark once store() has saved that path. Photos that no account's entry names
 * are deleted in the background.
 */
#include "Watermark.h"

#include "api/session/Session.h"
#include "components/files/PlatformImageService.h"
#include "components/layers/FailureToast.h"
#include "components/layers/Layers.h"
#include "components/pictures/PictureLoader.h"
#include "core/files/SafeFile.h"
#include "core/pictures/PictureFile.h"
#include "core/settings/Preferences.h"
#include "core/tasks/InBackground.h"

#include <QCoro/QCoroSignal>
#include <QPointer>

Watermark::Watermark(Preferences &preferences, const Session &session, PictureLoader &pictures,
                     PlatformImageService &images, Layers &layers, const QDir &profile)
    : m_preferences(preferences)
    , m_session(session)
    , m_pictures(pictures)
    , m_images(images)
    , m_layers(layers)
    , m_folder(profile.filePath("watermark"))
{
}

static const QString showEntry = "blueprint_watermark_show";
static const QString typeEntry = "blueprint_watermark_type";
static const QString textEntry = "blueprint_watermark_text";
static const QString subtitleEntry = "blueprint_watermark_subtitle";
static const QString avatarPathEntry = "blueprint_watermark_avatar_path";
static const QString avatarUrlEntry = "blueprint_watermark_avatar_url";

// Besides returning the ending, this may move entries, so even reading can change the preferences.
// Guests and users without an account share the names without an ending.
QString Watermark::ownEnd()
{
    if (m_session.userUuid().isEmpty() || m_session.isGuest())
        return {};
    const QString end = '_' + m_session.userUuid();
    // The show entry marks an account that has its own settings, since store() writes it in any
    // case. Without this check, older settings would replace them.
    if (m_preferences.text(showEntry + end))
        return end;
    // What he has set before he had an account is his.
    for (const QString &entry : {showEntry, typeEntry, textEntry, subtitleEntry, avatarPathEntry, avatarUrlEntry}) {
        if (const auto value = m_preferences.text(entry))
            m_preferences.store(entry + end, *value);
        // Removed, so that the next account to sign in doesn't inherit them as well.
        m_preferences.remove(entry);
    }
    return end;
}

void Watermark::readInto(BlueprintExportSettings &sheet)
{
    const QString end = ownEnd();
    const auto optional = [&](const QString &key) {
        const auto text = m_preferences.text(key + end);
        // An empty text counts as none, matching store(), which removes such entries.
        return text && !text->isEmpty() ? text : std::nullopt;
    };
    sheet.showWatermark = m_preferences.flag(showEntry + end, true);
    // Without an entry the code is 0, the program's own watermark.
    sheet.watermarkType = valueOfCode<BlueprintWatermarkType>(m_preferences.number(typeEntry + end).value_or(0));
    sheet.customWatermarkText = m_preferences.text(textEntry + end).value_or(QString());
    sheet.customWatermarkSubtitle = m_preferences.text(subtitleEntry + end).value_or(QString());
    sheet.customWatermarkAvatarPath = optional(avatarPathEntry);
    sheet.customWatermarkAvatarUrl = optional(avatarUrlEntry);
}

void Watermark::store(const BlueprintExportSettings &sheet)
{
    const QString end = ownEnd();
    const auto storeOptional = [&](const QString &key, const std::optional<QString> &text) {
        if (text && !text->isEmpty())
            m_preferences.store(key + end, *text);
        else
            m_preferences.remove(key + end);
    };
    m_preferences.store(showEntry + end, sheet.showWatermark);
    m_preferences.store(typeEntry + end, codeOf(sheet.watermarkType));
    m_preferences.store(textEntry + end, sheet.customWatermarkText);
    m_preferences.store(subtitleEntry + end, sheet.customWatermarkSubtitle);
    storeOptional(avatarPathEntry, sheet.customWatermarkAvatarPath);
    storeOptional(avatarUrlEntry, sheet.customWatermarkAvatarUrl);
}

// The settings come by value because a reference might not outlast the first suspension. The local
// file goes first; the address is tried if there is no such file or it can't be decoded.
QCoro::Task<QImage> Watermark::loadAvatar(BlueprintExportSettings sheet)
{
    static constexpr QSize size(160, 160);
    const QPointer self(this);
    const QString path = sheet.customWatermarkAvatarPath.value_or(QString());
    if (!path.isEmpty()) {
        // The work in the background gets a copy of the path and doesn't touch this object, which
        // may be gone by then.
        const QImage picture = co_await inBackground([path] {
            const auto bytes = readFile(path);
            PictureFile file(bytes.value_or(""));
            const QImage whole = file.reader.read();
            if (!bytes)
                qInfo("[BlueprintWatermarkImageLoader] 读取本地头像文件失败:");
            else if (whole.isNull())
                qInfo("[BlueprintWatermarkImageLoader] 图片解码失败: %s", qUtf8Printable(file.reader.errorString()));
            // Covers the size rather than fitting into it: 400 by 200 becomes 320 by 160, from
            // which the footer cuts its square.
            return whole.isNull() ? whole
                                  : whole.scaled(size, Qt::KeepAspectRatioByExpanding, Qt::SmoothTransformation);
        });
        if (!picture.isNull())
            co_return picture;
    }
    const QString url = sheet.customWatermarkAvatarUrl.value_or(QString());
    // The loader belongs to this object's members, so it can't be reached once the object is gone.
    if (!self || url.isEmpty())
        co_return {};
    const auto picture = m_pictures.load(url, size);
    // Waiting for a signal that has already been sent would not end.
    if (!picture->isFinished())
        co_await qCoro(picture.get(), &SharedPicture::finished);
    if (picture->image().isNull())
        qInfo("[BlueprintWatermarkImageLoader] 下载网络头像失败:");
    co_return picture->image();
}

// Answers with the path of the stored photo, or an empty text if none was picked or it couldn't be
// saved.
QCoro::Task<QString> Watermark::pickAvatar()
{
    const QPointer self(this);
    const auto picture = co_await m_images.pickImageDataFromGallery();
    if (!picture || !self)
        co_return {};
    // The time in the name gives a new photo its own file, so the stored path stays valid until
    // the new one is saved.
    const QString name = QString("avatar_%1.png").arg(QDateTime::currentMSecsSinceEpoch());
    const QString path = m_folder.filePath(name);
    // The folder may not exist yet and must be made before the file is written.
    const bool isKept = co_await inBackground(
        [path, bytes = picture->bytes] { return QFileInfo(path).dir().mkpath(".") && replaceFile(path, bytes); });
    if (isKept)
        co_return path;
    qInfo("[BlueprintWatermarkCache] 保存头像文件失败:");
    if (self)
        tellFailure(m_layers, "fileNotSaved");
    co_return {};
}

void Watermark::pickAvatar(const QJSValue &answered) { m_layers.handOn(pickAvatar(), answered); }

static void removeUnused(const QDir &folder, const Settings &settings)
{
    if (settings.isEmpty()) // they cannot be read now
        return;
    QStringList used;
    for (auto entry = settings.begin(); entry != settings.end(); ++entry) {
        // The beginning of the key is enough, so that the photos of all accounts count, whatever
        // their ending.
        if (entry.key().startsWith(avatarPathEntry))
            used += QFileInfo(entry->value(0)).fileName();
    }
    for (const QString &name : folder.entryList(QDir::Files)) {
        if (!used.contains(name))
            QFile::remove(folder.filePath(name));
    }
}

void Watermark::removeOldPhotos() const
{
    // Copies what the thread needs, so it doesn't depend on this object. A picked photo counts as
    // unused until its path is stored, so don't call this in between.
    backgroundThreads().start([folder = m_folder, file = m_preferences.file()] { removeUnused(folder, file->read()); });
}
