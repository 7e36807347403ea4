/*
 * Turns the AI's picture into a bead pattern and puts it on the canvas. componentComplete copies
 * the workspace's result; from then on a changed setting goes through refresh to a single keepUp
 * loop, which has pattern and picture made in the background. place uses the last finished
 * pattern, either as a new layer over its hidden sources or as a floating pattern. m_isBusy and
 * m_isOutdated connect the loop with the setters.
 */
#include "ResultPlacing.h"

#include "ai/results/ResultBeads.h"
#include "components/layers/FailureToast.h"
#include "components/layers/Layers.h"
#include "components/texts/LanguageController.h"
#include "conversion/picture/PictureReader.h"
#include "core/tasks/InBackground.h"
#include "editor/ai/KeptCells.h"
#include "editor/placing/PatternPlacer.h"
#include "patterns/document/DocumentIds.h"
#include "patterns/remapping/RemapDocument.h"
#include "patterns/rendering/FramePicture.h"

void ResultPlacing::componentComplete()
{
    m_result = m_workspace->result();
    m_coversSources = mayCoverSources();
    // Replaces a number of colours that was set earlier, so the result's own number is the
    // starting point.
    m_mostColors = m_result.mostColors;
    refresh();
}

void ResultPlacing::setAlgorithm(const QString &name)
{
    const auto algorithm = valueNamed<PaletteMatchAlgorithm>(name);
    // An unknown name changes nothing, and the same algorithm again starts no work.
    if (algorithm && std::exchange(m_algorithm, *algorithm) != *algorithm)
        refresh();
}

void ResultPlacing::setMostColors(int count)
{
    if (std::exchange(m_mostColors, count) != count)
        refresh();
}

void ResultPlacing::refresh()
{
    // Set even while a loop runs: that loop finds the flag after its round and goes round once
    // more, however many changes came in meanwhile.
    m_isOutdated = true;
    if (!m_isBusy)
        runAlone(keepUp());
}

QCoro::Task<> ResultPlacing::keepUp()
{
    // The object can be destroyed during a co_await, so self is checked before a member is touched
    // again.
    const QPointer self(this);
    m_isBusy = true;
    // The flag is cleared before the work, so a change during the work sets it anew and is not
    // lost.
    while (m_workspace && std::exchange(m_isOutdated, false)) {
        emit changed();
        try {
            const PatternDocument pattern = co_await makePattern();
            const QImage picture = co_await inBackground([=] { return renderFirstFrame(pattern); });
            if (!self)
                co_return;
            // Set together, and only once both are made, so that they belong to each other. After
            // a failure the earlier pair stays.
            m_pattern = pattern;
            m_picture = picture;
        } catch (const Failure &failure) {
            if (!self)
                co_return;
            tellFailure(shared<Layers>(), failure);
        }
    }
    m_isBusy = false;
    emit changed();
}

// Takes its arguments by value: they live on in the coroutine while it waits, even if the
// ResultPlacing is gone by then.
static QCoro::Task<PatternDocument> patternOf(AiResult result, ResultBeads beads, QList<PixelColor> colors)
{
    const PatternDocument pattern = co_await patternFromResult(result.picture, beads);
    if (result.sources.isEmpty())
        co_return pattern;
    const auto finish = [=] {
        const PatternDocument whole = withKeptCells(pattern, readPicture(result.picture), result.sources, colors);
        // The kept cells bring back colours of the drawing, so the limit is applied to the whole
        // pattern. With 0 there is no limit here.
        return beads.mostColors > 0 ? limitDocumentColors(whole, beads.mostColors, beads.algorithm) : whole;
    };
    co_return co_await inBackground(finish);
}

QCoro::Task<PatternDocument> ResultPlacing::makePattern() const
{
    const Drawing &drawing = m_workspace->drawing();
    const ResultBeads beads{.size = m_result.size,
                            .palette = shared<PatternPlacer>().paletteFor(drawing),
                            .algorithm = m_algorithm,
                            .mostColors = m_mostColors};
    // This method is no coroutine itself: it reads the members at once and hands over copies.
    return patternOf(m_result, beads, drawing.colors());
}

/// Whether the user has changed nothing of a layer that can be seen.
static bool looksLike(EditorLayer layer, const EditorLayer &before)
{
    // What does not count as a change is made equal first, so that one comparison covers all other
    // fields.
    layer.name = before.name;
    layer.zIndex = before.zIndex;
    layer.isLocked = before.isLocked;
    return layer == before;
}

bool ResultPlacing::mayCoverSources() const
{
    const Drawing &drawing = m_workspace->drawing();
    return !m_result.sources.isEmpty() && m_result.size == drawing.size()
        && std::ranges::all_of(m_result.sources, [&](const EditorLayer &source) {
               // A source that has been deleted is not found, which rules out covering as well.
               const EditorLayer *layer = drawing.findLayer(source.id);
               return layer && looksLike(*layer, source);
           });
}

void ResultPlacing::coverSources()
{
    Drawing &drawing = m_workspace->drawing();
    EditorLayer result{.id = newId(),
                       .name = shared<LanguageController>().translate("voziruroResultLayer"),
                       .pixels = cellsFor(drawing, m_pattern)};
    QList<EditorLayer> layers = drawing.layers();
    int place = 0;
    for (int i = 0; i < layers.size(); ++i) {
        if (!std::ranges::count(m_result.sources, layers[i].id, &EditorLayer::id))
            continue;
        layers[i].isVisible = false;
        // Ends up just behind the last source in the list: with sources at 1 and 3, the result is
        // inserted at 4.
        place = i + 1;
    }
    layers.insert(place, result);
    drawing.setLayers(layers, result.id); // nobody can draw on a hidden one
}

QRect ResultPlacing::target() const
{
    const std::optional<QRect> &region = m_result.region;
    // A region whose corner is not on the canvas counts as none. The size is that of the result in
    // either case, not that of the region.
    const bool isThere = region && m_workspace->drawing().area().contains(region->topLeft());
    return {isThere ? region->topLeft() : QPoint(0, 0), m_result.size};
}

QString ResultPlacing::targetText() const
{
    return m_workspace ? placeName(shared<LanguageController>(), target(), m_workspace->drawing().size()) : QString();
}

void ResultPlacing::place()
{
    // While the loop is busy, m_pattern may still belong to the settings before.
    if (!m_workspace || m_isBusy || !isReady())
        return;
    if (m_pattern.colors.isEmpty()) {
        tellFailure(shared<Layers>(), "voziruroResultEmpty");
        return;
    }
    Drawing &drawing = m_workspace->drawing();
    if (m_coversSources) {
        coverSources();
        tell("voziruroResultLaid");
        m_workspace->forgetResult();
    } else {
        shared<PatternPlacer>().letFloat(drawing, m_pattern, target().topLeft());
        tell("voziruroResultReady"); // the workspace keeps it: a single key lets vanish what floats
    }
    emit placed();
}
