/*
 * Renders the pattern as a bare image, in a picture frame or on a blurred ground, and packs a
 * picture into PNG data. The renderers first limit the pixels per cell with exportPixelSizeLimit
 * and derive their other measures from the resulting size of the art.
 */
#include "PatternPictures.h"

#include "exports/pictures/BlurredPoster.h"

#include <QBuffer>
#include <QPainter>
#include <cmath>

namespace {

/// Takes nothing more once nobody wants the picture: so its writer gives up.
class PictureBuffer : public QBuffer {
public:
    explicit PictureBuffer(const Progress &progress)
        : m_progress(progress)
    {
        open(WriteOnly);
    }

protected:
    qint64 writeData(const char *data, qint64 size) override
    {
        return m_progress.isCanceled && m_progress.isCanceled() ? -1 : QBuffer::writeData(data, size);
    }

private:
    const Progress &m_progress;
};

} // namespace

QByteArray writePng(const QImage &picture, const Progress &progress)
{
    constexpr int quality = 70; // much quicker than the usual one, and hardly larger
    PictureBuffer buffer(progress);
    // A canceled or failed save may leave half a file in the buffer, so the data is handed out
    // only after success.
    const bool isWhole = picture.save(&buffer, "PNG", quality);
    progress.reach(1);
    return isWhole ? buffer.data() : QByteArray();
}

int exportPixelSizeLimit(int wanted, QSize pattern, PictureQuality quality, double share)
{
    const double longestSide = quality == PictureQuality::preview ? 1200 : 8192;
    const int side = std::max({pattern.width(), pattern.height(), 1});
    // For a file with a share of 0.78, a pattern of 100 x 80 has 6389 / 100 = 63 pixels per cell
    // at most. The inner maximum keeps the upper bound at 1 or more, which std::clamp needs, so a
    // huge pattern still gets one pixel per cell.
    return std::clamp(wanted, 1, std::max(int(longestSide * share) / side, 1));
}

QImage renderOriginalImage(const ExportSource &source, int pixelSize, PictureQuality quality)
{
    // A whole factor and the default fast scaling keep the cells sharp.
    return source.cells.scaled(source.size() * exportPixelSizeLimit(pixelSize, source.size(), quality));
}

QImage renderFramePoster(const ExportSource &source, int pixelSize, int preset, PictureQuality quality)
{
    struct Look {
        QRgb frame;
        QRgb mat;
    };
    // Wood, black and gold.
    static constexpr Look looks[] = {{0xFF5C4433, 0xFFF6F0E4}, {0xFF23272F, 0xFFFFFFFF}, {0xFFC9A227, 0xFFFFFBF0}};
    const Look &look = looks[std::clamp(preset, 0, 2)];
    const QSizeF art = source.size() * exportPixelSizeLimit(pixelSize, source.size(), quality, 0.78);
    const double side = std::max(art.width(), art.height());
    const double frame = 0.09 * side;
    // Art of 1000 x 800 has a frame of 90 and a margin of 160, which makes a poster of 1320 x
    // 1120.
    const double margin = 0.07 * side + frame;

    const QSize size(int(std::lround(art.width() + 2 * margin)), int(std::lround(art.height() + 2 * margin)));
    QImage poster(size, QImage::Format_RGB32);
    poster.fill(look.frame);
    QPainter painter(&poster);
    painter.setRenderHint(QPainter::Antialiasing);
    const auto outline = [&](const QRectF &area, int alpha, double width) {
        QPen pen(QColor(0, 0, 0, alpha), std::max(width, 1.0));
        pen.setJoinStyle(Qt::MiterJoin);
        painter.setPen(pen);
        painter.drawRect(area);
    };
    const QRectF mat = QRectF(poster.rect()).adjusted(frame, frame, -frame, -frame);
    outline(mat, 56, 0.06 * frame);
    // Covers the inner half of the outline just drawn, so that it darkens only the frame.
    painter.fillRect(mat, QColor::fromRgb(look.mat));
    const QRectF place(QPointF(margin, margin), art);
    painter.fillRect(place.translated(0, 0.08 * frame), QColor(0, 0, 0, 41));
    painter.fillRect(place, QColor::fromRgb(look.mat)); // or the shadow greys the cells without a bead
    painter.drawImage(place, source.cells);
    outline(place, 46, 0.004 * side);
    return poster;
}

QImage renderBlurPoster(const ExportSource &source, int pixelSize, double blur, PictureQuality quality)
{
    const QSizeF art = source.size() * exportPixelSizeLimit(pixelSize, source.size(), quality, 0.7);
    // The art takes 0.7 of the poster's shorter side and 0.15 remains on each side: 700 pixels get
    // 300 more. drawBlurredPoster takes the same 0.3 off again, so both places must change
    // together.
    const double margin = std::min(art.width(), art.height()) * 0.15 / 0.7 * 2;
    const QSize poster(int(std::lround(art.width() + margin)), int(std::lround(art.height() + margin)));
    // The usual blur of 12 is 2.2 % of the height, 22 pixels for a poster 1000 high.
    return drawBlurredPoster(source, poster, blur / 12 * 0.022 * poster.height());
}
