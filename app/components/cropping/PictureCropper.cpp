/*
 * Decodes a picture off the calling thread in two ways: reduced for display when it is opened, and
 * at its own size when a part is cut out. Both start from the same bytes. A crop can end through
 * its result or through a timer, and both paths meet in finish(), which lets the first one
 * through.
 */
#include "PictureCropper.h"

#include "components/files/PickedImage.h"
#include "conversion/picture/PictureReader.h"
#include "core/failure/Failure.h"
#include "core/tasks/InBackground.h"
#include "core/tasks/RunAlone.h"

#include <QTimer>

static constexpr QSize screen(2048, 2048);

void PictureCropper::open(const QByteArray &bytes)
{
    m_bytes = bytes;
    runAlone(decode());
}

QCoro::Task<> PictureCropper::decode()
{
    const QPointer self(this);
    QImage image;
    QString failure;
    const auto read = [bytes = m_bytes] {
        // A 4096x1024 picture exceeds the limit on one side and becomes 2048x512. One that fits on
        // both sides stays as it is.
        const QImage image = readPicture(bytes, screen / 8);
        return image.size().boundedTo(screen) == image.size()
            ? image
            : image.scaled(screen, Qt::KeepAspectRatio, Qt::SmoothTransformation);
    };
    try {
        image = co_await inBackground(read);
    } catch (const Failure &error) {
        failure = error.textKey();
    }
    // The object may have been destroyed during the wait, so no member is touched before this
    // check.
    if (!self)
        co_return;
    m_image = image;
    m_failure = failure;
    emit changed();
}

void PictureCropper::crop(const PictureFrame &frame)
{
    if (!m_isBusy)
        runAlone(cutOut(frame));
}

QCoro::Task<> PictureCropper::cutOut(PictureFrame frame)
{
    const QPointer self(this);
    const int attempt = ++m_attempt;
    m_isBusy = true;
    emit changed();
    QTimer::singleShot(m_patience, this, [this, attempt] { finish(attempt, {}); });

    QByteArray picture;
    // Reads the bytes again, as m_image may have been reduced. The copies keep the background work
    // independent of this object.
    const auto cut = [bytes = m_bytes, frame] { return encodePickedImage(frame.cutOut(readPicture(bytes))); };
    try {
        picture = co_await inBackground(cut);
    } catch (const Failure &failure) {
        qInfo("A picture cannot be cropped: %s", failure.what());
    }
    if (self)
        finish(attempt, picture);
}

void PictureCropper::finish(int attempt, const QByteArray &picture)
{
    // Were crop 1 done after 3 seconds and crop 2 running when the first timer fires, attempt 1
    // would not match 2 and nothing would end early.
    if (!m_isBusy || attempt != m_attempt)
        return;
    // Cleared before the signals, so that a handler can start the next crop.
    m_isBusy = false;
    emit changed();
    if (picture.isEmpty())
        emit cropFailed();
    else
        emit cropped(picture);
}
