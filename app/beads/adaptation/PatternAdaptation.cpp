/*
 * Works out a pattern in the brand's colours in the background and hands it over on demand. After
 * open, start renders the picture of the old pattern; from then on each setting passes through
 * takeOptions, which marks the result as outdated and sees to it that a single adapt loop runs.
 * finish only notes the wish, and handOver fulfils it once a result is there and no run is under
 * way. The coroutines check a QPointer after each wait, as the page may be gone by then.
 */
#include "PatternAdaptation.h"

#include "beads/adaptation/AdaptationTarget.h"
#include "beads/inventory/InventoryController.h"
#include "components/texts/LanguageController.h"
#include "core/settings/StoredOptions.h"
#include "core/tasks/InBackground.h"
#include "core/tasks/RunAlone.h"
#include "patterns/colors/Lab.h"
#include "patterns/rendering/FramePicture.h"

#include <QColor>

/// Takes pictures with a pixel for each bead. Nothing when all look the same.
static QString changeBetween(const QImage &before, const QImage &after)
{
    int beads = 0;
    // Counted by pairs of old and new colour, so that the costly ciede2000 runs once for each pair
    // and not for each bead.
    QHash<std::pair<QRgb, QRgb>, int> changes;
    for (int y = 0; y < before.height(); ++y) {
        for (int x = 0; x < before.width(); ++x) {
            const QRgb old = before.pixel(x, y);
            if (qAlpha(old) == 0)
                continue;
            ++beads;
            if (const QRgb present = after.pixel(x, y); present != old)
                ++changes[{old, present}];
        }
    }
    int changed = 0;
    double difference = 0;
    for (const auto &[colors, count] : changes.asKeyValueRange()) {
        changed += count;
        difference += count * ciede2000(labFromRgb(colors.first), labFromRgb(colors.second));
    }
    if (changed == 0)
        return {};
    // The mean of the changed beads alone: 10 beads that differ by 1 and 30 by 9 give 280 / 40 =
    // 7, "slightly", however many stay as they are.
    difference /= changed;
    const QString key = difference < 2 ? "beadAdaptChangesHardly"
        : difference < 8               ? "beadAdaptChangesSlightly"
                                       : "beadAdaptChangesClearly";
    return textKeyWith(key, {{"count", changed}, {"total", beads}});
}

void PatternAdaptation::open(const QVariant &document)
{
    m_document = document.value<PatternDocument>();
    runAlone(start());
}

QCoro::Task<> PatternAdaptation::start()
{
    const QPointer self(this);
    const AdaptationTarget target = adaptationTarget(shared<InventoryController>());
    m_brandKey = target.brandKey;
    m_targetColors = target.colors;
    m_target = target.text(shared<LanguageController>());
    m_isImpossible = m_targetColors.isEmpty();
    emit changed();
    const auto render = [document = m_document] { return renderFirstFrame(document); };
    const QImage before = co_await inBackground(render);
    if (!self)
        co_return;
    m_before = before;
    // Needed even if a setting has already started a run during the rendering, since changeBetween
    // has to compare with the picture that is only now there.
    takeOptions(m_options);
}

void PatternAdaptation::change(const QJsonObject &options)
{
    AdaptationOptions changed = withFields(m_options, options);
    // Choices by hand come in through choose alone; other settings leave them as they are.
    changed.manualChoices = m_options.manualChoices;
    takeOptions(changed);
}

void PatternAdaptation::choose(const QString &sourceCode, const QString &targetCode)
{
    AdaptationOptions changed = m_options;
    changed.manualChoices.insert(sourceCode, targetCode);
    takeOptions(changed);
}

void PatternAdaptation::takeOptions(const AdaptationOptions &options)
{
    m_options = options;
    m_isOutdated = true;
    // A run under way needs no second one, as its loop looks at the flag again.
    if (!m_isAdapting && !m_targetColors.isEmpty())
        runAlone(adapt());
    emit changed();
}

QCoro::Task<> PatternAdaptation::adapt()
{
    const QPointer self(this);
    m_isAdapting = true;
    // The flag is cleared before the settings are copied, so a change during the work sets it
    // anew. Three changes in one run cost only one more.
    while (std::exchange(m_isOutdated, false)) {
        const auto work = [document = m_document, key = m_brandKey, colors = m_targetColors, options = m_options,
                           before = m_before] {
            AdaptationResult result = adaptDocumentToColorSystem(key, document, colors, options);
            const QImage picture = renderFirstFrame(result.document);
            return std::tuple(std::move(result), picture, changeBetween(before, picture));
        };
        const auto [result, picture, changeTextKey] = co_await inBackground(work);
        if (!self)
            co_return;
        if (m_isOutdated)
            continue;
        m_result = result;
        m_after = picture;
        m_changeTextKey = changeTextKey;
    }
    // Must come before handOver, which does nothing during a run.
    m_isAdapting = false;
    emit changed();
    handOver();
}

void PatternAdaptation::finish()
{
    m_isWanted = true;
    emit changed();
    handOver();
}

void PatternAdaptation::handOver()
{
    // The exchange stands last, so that the wish outlasts a call that comes too early and is used
    // up by the one that hands over.
    if (m_isAdapting || !m_result || !std::exchange(m_isWanted, false))
        return;
    emit changed();
    emit finished(m_result->document);
}

QVariantList PatternAdaptation::rows() const
{
    QVariantList rows;
    for (const ColorMappingRow &row : m_result ? m_result->rows.mid(0, mostRows) : QList<ColorMappingRow>())
        rows += QVariantMap{{"sourceCode", row.sourceCode},
                            {"sourceColor", QColor::fromRgba(row.sourceColor)},
                            {"targetCode", row.targetCode},
                            {"targetColor", QColor::fromRgba(row.targetColor)},
                            {"manual", row.manual}};
    return rows;
}
