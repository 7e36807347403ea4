#pragma once

#include "conversion/extractor/PatternExtractor.h"
#include "core/pictures/PictureFrame.h"

#include <QCoro/QCoroTask>

struct OpenedPicture {
    /// Upright, and as large as patterns of the whole picture need it.
    QImage image;
    /// The file, if a part of the picture can be had larger.
    QByteArray file;
    /// Its file ends too early.
    bool isCutOff = false;
};

/// Opens a picture beside the caller. Fails with a Failure that says why.
QCoro::Task<OpenedPicture> openPicture(QByteArray bytes);

/// The size in beads of a pattern with so many on its long side. The ratio is width to height.
QSize boardDimensions(int boardSize, double ratio);

/// Turns an opened picture into patterns of real beads while the user tries frames and settings. What a change does not
/// touch is not done again.
class PictureConversion {
public:
    explicit PictureConversion(OpenedPicture picture);
    /// Whoever still waits for a pattern gets nothing.
    ~PictureConversion() { cancel(); }
    Q_DISABLE_COPY(PictureConversion)

    /// For showing it.
    const QImage &image() const;

    /// Works beside the caller. The newest call wins: the others end with nothing, whatever has become of them. Fails
    /// with a Failure that says what is wrong with the request.
    QCoro::Task<std::optional<PatternExtractResult>> convert(PictureFrame frame, QList<PixelColor> palette,
                                                             PatternExtractOptions options);
    void cancel();

private:
    struct Work;
    /// Outlives us for as long as somebody works with it.
    std::shared_ptr<Work> m_work;
};
