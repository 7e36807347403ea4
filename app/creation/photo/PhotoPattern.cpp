/*
 * Opens a photo, converts the framed part of it into a bead pattern and hands that over as a
 * document. open() fills m_conversion, which convert() needs; after that, convert() and change()
 * start makePattern(), which works across a wait and publishes its result through changed().
 * finish() may come while a conversion runs: the wish is kept in m_isWanted, and handOver()
 * fulfils it once the conversion is done.
 */
#include "PhotoPattern.h"

#include "components/texts/LanguageController.h"
#include "components/texts/PatternNames.h"
#include "core/failure/Failure.h"
#include "core/settings/StoredOptions.h"
#include "core/tasks/RunAlone.h"
#include "editor/document/NewDocument.h"

#include <numeric>

void PhotoPattern::open(const ImageToPixelInput &input)
{
    m_input = input;
    opening->run([this] { return openPicture(m_input.picture); },
                 [this](OpenedPicture photo) {
                     // Read before the photo is moved away below. A photo that is cut off is still
                     // opened.
                     if (photo.isCutOff)
                         tell("convertErrIncomplete");
                     m_conversion.emplace(std::move(photo));
                     emit opened();
                 });
}

// An empty size would divide by zero. 1200 by 800 gives 1.5.
qreal PhotoPattern::imageRatio() const
{
    const QSizeF size = image().size();
    return size.isEmpty() ? 1 : size.width() / size.height();
}

int PhotoPattern::beadCount() const
{
    const QList<int> counts = m_result ? m_result->art.usageCounts : QList<int>();
    return std::accumulate(counts.begin(), counts.end(), 0);
}

void PhotoPattern::setRatio(qreal ratio)
{
    if (std::exchange(m_ratio, ratio) == ratio)
        return;
    // Without a frame, change() converts nothing until convert() brings a new one.
    m_frame.reset();
    emit changed();
}

void PhotoPattern::convert(const PictureFrame &frame)
{
    m_isWanted = false;
    // After a failure the same frame is tried again.
    if (std::exchange(m_frame, frame) == frame && m_failure.isEmpty())
        return; // it is there, or under way
    // The counts fall to zero at once, while m_pattern still shows the former picture.
    m_result.reset();
    runAlone(makePattern());
}

void PhotoPattern::change(const QJsonObject &settings)
{
    m_settings = withFields(m_settings, settings);
    if (m_frame)
        runAlone(makePattern());
    else
        emit changed();
}

QCoro::Task<> PhotoPattern::makePattern()
{
    const QPointer self(this);
    m_isConverting = true;
    emit changed();
    const PatternExtractOptions options{.width = size().width(),
                                        .height = size().height(),
                                        .style = m_settings.style,
                                        .algorithm = m_settings.algorithm,
                                        .colorBudget = m_settings.colorBudget,
                                        .cleanupLevel = m_settings.cleanupLevel,
                                        .autoRemoveBackground = m_settings.autoRemoveBackground};
    QString failure;
    try {
        auto result = co_await m_conversion->convert(*m_frame, m_input.palette, options);
        // m_isConverting stays set here, since the newer run will clear it.
        if (!result || !self) // a newer one is under way, or nobody waits any more
            co_return;
        m_result = std::move(result);
        m_pattern = QImage::fromData(m_result->art.thumbnail);
    } catch (const Failure &error) {
        qInfo("A photo cannot become a pattern: %s", error.what());
        failure = error.textKey();
    }
    // The object may also have gone before the failure came.
    if (!self)
        co_return;
    m_failure = failure;
    m_isConverting = false;
    // A failure drops the wish, or handOver() would pass on a former pattern, or find none.
    m_isWanted = m_isWanted && failure.isEmpty();
    emit changed();
    handOver();
}

void PhotoPattern::finish()
{
    m_isWanted = true;
    emit changed();
    handOver();
}

void PhotoPattern::handOver()
{
    // While a conversion runs, the exchange is not reached, so the wish survives until
    // makePattern() calls again.
    if (m_isConverting || !std::exchange(m_isWanted, false))
        return;
    emit changed();
    emit finished(document());
}

PatternDocument PhotoPattern::document() const
{
    const auto &language = shared<LanguageController>();
    PatternDocument document = documentFromConvertResult(m_result->art, patternNames(language, nameOfToday(language)));
    document.noteBeads(m_input.brandKey);
    return document;
}

QVariantList PhotoPattern::presets()
{
    QVariantList presets;
    for (const ConvertPreset &preset : convertPresets())
        presets += QVariantMap{
            {"value", nameOf(preset.algorithm)}, {"label", preset.titleKey}, {"description", preset.descriptionKey}};
    return presets;
}
