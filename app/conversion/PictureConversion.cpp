#include "PictureConversion.h"

#include "conversion/extractor/ImageMeasures.h"
#include "conversion/picture/AreaResize.h"
#include "conversion/picture/PictureReader.h"
#include "conversion/picture/SeeThrough.h"
#include "core/failure/Failure.h"
#include "core/tasks/InBackground.h"

#include <atomic>
#include <mutex>

/// A photo is read at four times this size or more: four pixels for each bead of a very large pattern.
static constexpr int neededSide = 180;
static constexpr int mostFramed = 1600;

QCoro::Task<OpenedPicture> openPicture(QByteArray bytes)
{
    if (bytes.isEmpty())
        throw Failure("the picture is empty", "convertErrEmptyImage");
    co_return co_await inBackground([bytes = std::move(bytes)]() -> OpenedPicture {
        const QImage image = readPicture(bytes, {neededSide, neededSide});
        return {image, image.width() < pictureSize(bytes).width() ? bytes : QByteArray(), isCutOff(bytes, image)};
    });
}

QSize boardDimensions(int boardSize, double ratio)
{
    const int longSide = std::clamp(boardSize, 4, PatternExtractOptions::largestSide);
    const auto shortSide = [&](double length) {
        return std::clamp(int(std::lround(length)), 1, PatternExtractOptions::largestSide);
    };
    if (!(ratio > 0))
        ratio = 1;
    return ratio >= 1 ? QSize(longSide, shortSide(longSide / ratio)) : QSize(shortSide(longSide * ratio), longSide);
}

namespace {

/// A cut-out, not larger than any pattern needs it.
struct FramedPicture {
    PictureFrame frame;
    QImage image;
    /// What kind of picture it is.
    QString profile;
};

/// The picture, large enough for patterns of a part of it. Two pixels for each bead must do there.
QImage largeEnough(const OpenedPicture &picture, QSizeF part)
{
    const auto neededFor = [](double length) { return int(std::min(neededSide / 2 / length, 100'000.0)); };
    const QSize needed(neededFor(part.width()), neededFor(part.height()));
    const bool isEnough = picture.image.width() >= 4 * needed.width() && picture.image.height() >= 4 * needed.height();
    return isEnough || picture.file.isEmpty() ? picture.image : readPicture(picture.file, needed);
}

FramedPicture framePicture(const OpenedPicture &opened, const PictureFrame &frame)
{
    const QRectF part = frame.area.intersected({0, 0, 1, 1});
    if (part.isEmpty())
        throw Failure("nothing is left of the picture", "convertErrEmptyImage");
    const QImage picture = largeEnough(opened, frame.quarterTurns % 2 ? part.size().transposed() : part.size());
    // Only what is left of it must be turned.
    const QRect area = frame.pixelsIn(picture.size());
    // Only by whole numbers, else the lines of a drawing would blur.
    const int reduction = 1 + (std::max(area.width(), area.height()) - 1) / mostFramed;
    const QSize reduced = QSize(area.width() / reduction, area.height() / reduction).expandedTo({1, 1});
    QImage image = seenOnPaper(resizeByArea(area.size() == picture.size() ? picture : picture.copy(area), reduced));
    image = image.transformed(QTransform().rotate(90 * frame.quarterTurns)).mirrored(frame.isFlipped, false);
    return {frame, image, profileOf(measureImage(image))};
}

} // namespace

struct PictureConversion::Work {
    explicit Work(OpenedPicture picture)
        : picture(std::move(picture))
    {
    }

    const OpenedPicture picture;
    /// The number of the newest call.
    std::atomic<int> newest = 0;

    FramedPicture framed(const PictureFrame &frame)
    {
        // Who comes meanwhile waits, and most often finds what he needs.
        const std::scoped_lock lock(m_mutex);
        if (m_framed.image.isNull() || m_framed.frame != frame)
            m_framed = framePicture(picture, frame);
        return m_framed;
    }

private:
    std::mutex m_mutex;
    FramedPicture m_framed;
};

PictureConversion::PictureConversion(OpenedPicture picture)
    : m_work(std::make_shared<Work>(std::move(picture)))
{
}

const QImage &PictureConversion::image() const { return m_work->picture.image; }

void PictureConversion::cancel() { ++m_work->newest; }

QCoro::Task<std::optional<PatternExtractResult>>
PictureConversion::convert(PictureFrame frame, QList<PixelColor> palette, PatternExtractOptions options)
{
    const auto work = m_work;
    const int number = ++work->newest;
    const auto isCanceled = [work, number] { return work->newest != number; };
    checkExtractRequest(palette, options);
    const auto extract = [=] {
        const Progress progress{.report = {}, .isCanceled = isCanceled};
        progress.reach(0);
        const FramedPicture framed = work->framed(frame);
        return extractPattern(framed.image, framed.profile, palette, options, progress);
    };
    try {
        PatternExtractResult result = co_await inBackground(extract);
        if (!isCanceled())
            co_return result;
    } catch (...) {
        if (!isCanceled())
            throw;
    }
    co_return std::nullopt;
}
