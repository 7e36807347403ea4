/*
 * Keeps the photos of a form as rows, from choosing them to having them on the server. Edits copy
 * the rows into a list, alter it and put it back through change(), which marks the photos as
 * changed. pick() and send() are coroutines that meet in m_adding: sending waits until the chosen
 * photos have been read. A photo counts as sent once it has a url.
 */
#include "PhotoList.h"

#include "api/client/HttpClient.h"
#include "api/uploads/FileUpload.h"
#include "components/files/FileDialogs.h"
#include "components/layers/FailureToast.h"
#include "components/layers/Layers.h"
#include "conversion/picture/AreaResize.h"
#include "conversion/picture/PictureReader.h"
#include "core/files/SafeFile.h"
#include "core/pictures/PictureFile.h"
#include "core/tasks/InBackground.h"
#include "core/tasks/Logged.h"
#include "core/tasks/RunAlone.h"

#include <QFileInfo>
#include <QPromise>
#include <QScopeGuard>

static QString idOfPhoto(const QVariant &photo) { return QString::number(photo.value<AttachedPhoto>().id); }

PhotoList::PhotoList(QObject *parent)
    : ListRows(idOfPhoto, parent)
{
}

QVariantList PhotoList::photos() const
{
    QVariantList photos;
    for (int row = 0; row < count(); ++row)
        photos += at(row);
    return photos;
}

void PhotoList::show(const QList<PhotoImage> &photos)
{
    QVariantList shown;
    // These get fresh ids too. The counter is not set back, so an id does not return for another
    // photo in this list.
    for (const PhotoImage &photo : photos)
        shown += QVariant::fromValue(AttachedPhoto{.id = ++m_lastId, .sent = photo});
    showAll(shown);
    m_isChanged = false;
    emit changed();
}

void PhotoList::settle()
{
    m_isChanged = false;
    emit changed();
}

void PhotoList::change(const QVariantList &photos)
{
    showAll(photos);
    m_isChanged = true;
    emit changed();
}

void PhotoList::remove(int row)
{
    QVariantList left = photos();
    if (row < 0 || row >= left.size()) // a second press came before the view knew
        return;
    left.removeAt(row);
    change(left);
}

void PhotoList::move(int from, int to)
{
    QVariantList moved = photos();
    if (std::min(from, to) < 0 || std::max(from, to) >= moved.size()) // the list has changed under the pointer
        return;
    moved.move(from, to);
    change(moved);
}

void PhotoList::add()
{
    // pick() sets m_adding before it first waits, so a second call finds isAdding() true.
    if (!isAdding() && count() < m_most)
        runAlone(pick());
}

/// Without a picture when the file is empty.
static AttachedPhoto readPhoto(const QString &path)
{
    constexpr QSize shown(480, 480);
    const auto bytes = readFile(path);
    if (!bytes)
        throw Failure(path + " cannot be read", "fileOpenError");
    if (bytes->isEmpty())
        return {};
    refuseUnreadableImage(*bytes);
    const PickedImage file = photoToSend(*bytes, QFileInfo(path).fileName());
    // The small picture is made from the file that will be sent, not from the original.
    const QImage picture = readPicture(file.bytes, shown / 4);
    // The shorter side becomes 480 and the longer one follows: 2048x1536 gives 640x480. A picture
    // of 300x200 is not enlarged.
    const QSize size = picture.size().scaled(shown, Qt::KeepAspectRatioByExpanding).boundedTo(picture.size());
    return {.file = file, .picture = resizeByArea(picture, size)};
}

QCoro::Task<> PhotoList::pick()
{
    const QPointer self(this);
    QPromise<void> adding;
    m_adding = adding.future();
    adding.start();
    emit changed();
    // Runs on every way out, also after an exception. Otherwise isAdding() would stay true and
    // send() would wait on.
    const auto done = qScopeGuard([&] {
        adding.finish();
        if (self)
            emit self->changed();
    });

    const QStringList paths = co_await shared<FileDialogs>().openFiles(pictureEndings, true);
    std::optional<Failure> failure;
    // One at a time: together, the photos of a whole holiday would fill the memory.
    for (const QString &path : paths) {
        // Checked again for each photo, as the list may have gone or filled up during the last
        // wait. Paths beyond the limit are dropped.
        if (!self || count() >= m_most)
            break;
        try {
            AttachedPhoto photo = co_await inBackground([path] { return readPhoto(path); });
            // An empty file has no picture and is passed over without a message.
            if (!self || photo.picture.isNull())
                continue;
            photo.id = ++m_lastId;
            change(photos() << QVariant::fromValue(photo));
        } catch (const Failure &error) {
            logFailure("PlatformImageService.pickImagesFromGallery error:", error);
            // A later failure replaces an earlier one, so the user gets one message at the end
            // while the readable photos are still added.
            failure = error;
        }
    }
    if (self && failure)
        tellFailure(shared<Layers>(), *failure);
}

void PhotoList::tellSending(int number, double part)
{
    m_sendingNumber = number;
    m_sentPart = part;
    emit sendingChanged();
}

QCoro::Task<QList<PhotoImage>> PhotoList::send(QByteArray scene)
{
    const QPointer self(this);
    // Fetched before the first wait, after which this object may be gone.
    HttpClient &client = shared<HttpClient>();
    co_await m_adding;
    // Sets the progress back to 0 after success and failure alike.
    const auto done = qScopeGuard([self] {
        if (self)
            self->tellSending(0, 0);
    });
    QList<PhotoImage> sent;
    for (int row = 0; self && row < count(); ++row) {
        auto photo = at(row).value<AttachedPhoto>();
        // If the second of three uploads fails, the first has its url already, and the next call
        // starts uploading at the second.
        if (photo.sent.url.isEmpty()) {
            const auto tellPart = [self, number = row + 1](double part) {
                if (self)
                    self->tellSending(number, part);
            };
            tellPart(0);
            // The second function reports that the list is gone, so that the upload can be given
            // up.
            const Progress progress{tellPart, [self] { return !self; }};
            photo.sent = co_await uploadFile(client, photo.file.bytes, photo.file.name, scene, progress);
            if (!self)
                break;
            // Stored after each upload, not at the end, so that a later failure does not lose it.
            replace(row, QVariant::fromValue(photo));
        }
        sent += photo.sent;
    }
    co_return sent;
}
