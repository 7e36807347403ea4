#pragma once

#include "components/pages/PageObject.h"
#include "conversion/PictureConversion.h"
#include "core/record/Record.h"
#include "creation/photo/ImageToPixelInput.h"

struct PhotoSettings {
    Q_GADGET
    /// The beads along the longer side.
    FIELD(int, boardSize, 52)
    FIELD(PixelConvertStyle, style)
    FIELD(PixelConvertAlgorithm, algorithm)
    /// The most colours; 0 leaves it to the program.
    FIELD(int, colorBudget)
    /// How large specks may be to be dissolved; 0 leaves it to the program.
    FIELD(int, cleanupLevel)
    FIELD(bool, autoRemoveBackground)
};

/// A photo that becomes a pattern. The pages on the way share it, so that whoever goes back finds all as he left it.
class PhotoPattern : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(PageAction *opening MEMBER opening CONSTANT)
    Q_PROPERTY(bool isOpen READ isOpen NOTIFY opened)
    /// For framing it.
    Q_PROPERTY(QImage image READ image NOTIFY opened)
    /// Width by height; 1 while nobody knows it.
    Q_PROPERTY(qreal imageRatio READ imageRatio NOTIFY opened)

    /// Width by height of the pattern.
    Q_PROPERTY(qreal ratio READ ratio WRITE setRatio NOTIFY changed)
    Q_PROPERTY(PhotoSettings settings READ settings NOTIFY changed)
    /// In beads.
    Q_PROPERTY(QSize size READ size NOTIFY changed)

    /// With a pixel for each bead. Stays until a newer one is there.
    Q_PROPERTY(QImage pattern MEMBER m_pattern NOTIFY changed)
    Q_PROPERTY(bool hasPattern READ hasPattern NOTIFY changed)
    Q_PROPERTY(int colorCount READ colorCount NOTIFY changed)
    Q_PROPERTY(int beadCount READ beadCount NOTIFY changed)
    /// How many beads along the longer side show the fine lines of a drawing, or 0 where they are seen.
    Q_PROPERTY(int sideForLines READ sideForLines NOTIFY changed)
    Q_PROPERTY(bool lacksBackground READ lacksBackground NOTIFY changed)
    Q_PROPERTY(bool isConverting MEMBER m_isConverting NOTIFY changed)
    /// The key of the text that tells why there is no newer pattern, or nothing.
    Q_PROPERTY(QString failure MEMBER m_failure NOTIFY changed)
    /// Whether the user waits for the pattern to work with it.
    Q_PROPERTY(bool isWanted MEMBER m_isWanted NOTIFY changed)

public:
    using PageObject::PageObject;

    bool isOpen() const { return m_conversion.has_value(); }
    QImage image() const { return isOpen() ? m_conversion->image() : QImage(); }
    qreal imageRatio() const;
    qreal ratio() const { return m_ratio; }
    /// The frame is chosen anew then.
    void setRatio(qreal ratio);
    const PhotoSettings &settings() const { return m_settings; }
    QSize size() const { return boardDimensions(m_settings.boardSize, m_ratio); }
    bool hasPattern() const { return m_result.has_value(); }
    int colorCount() const { return m_result ? int(m_result->art.palette.size()) : 0; }
    int beadCount() const;
    int sideForLines() const { return m_result ? m_result->sideForLines : 0; }
    /// Whether the user wants to remove a background that the photo does not have.
    bool lacksBackground() const { return m_settings.autoRemoveBackground && m_result && m_result->lacksBackground; }

    PageAction *const opening = new PageAction(this, PageAction::ByPage);
    Q_INVOKABLE void open(const ImageToPixelInput &input);

    /// Makes the pattern of a part of the photo, and from then on a new one after each change. Does nothing when it is
    /// that of the same part already.
    Q_INVOKABLE void convert(const PictureFrame &frame);
    /// Takes the settings that are given: change({boardSize: 104}).
    Q_INVOKABLE void change(const QJsonObject &settings);

    /// `finished` hands over the pattern, as soon as it is what the settings say.
    Q_INVOKABLE void finish();

    /// The ways to convert, each {value, label, description} with the keys of its texts.
    Q_INVOKABLE static QVariantList presets();

signals:
    void opened();
    void changed();
    void finished(const PatternDocument &pattern);

private:
    [[nodiscard]] QCoro::Task<> makePattern();
    void handOver();
    PatternDocument document() const;

    ImageToPixelInput m_input;
    std::optional<PictureConversion> m_conversion;
    qreal m_ratio = 1;
    std::optional<PictureFrame> m_frame;
    PhotoSettings m_settings;

    std::optional<PatternExtractResult> m_result;
    QImage m_pattern;
    QString m_failure;
    bool m_isConverting = false;
    bool m_isWanted = false;
};
