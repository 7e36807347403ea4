/*
 * Works out which rectangle of a canvas is sent to the AI and which cells change in it. planChange
 * sends the whole canvas, padded at the right and below, as long as that is small enough; for a
 * large canvas with a selection, surroundings cuts a window around it instead. A size that fits
 * neither way ends in a thrown Failure, so no plan is returned.
 */
#include "CanvasChange.h"

#include "core/failure/Failure.h"
#include "editor/ai/TargetRegion.h"

static constexpr int shortestCanvas = 16;
static constexpr int longestSide = 512;
/// For what the user describes.
static constexpr int longestDescribedSide = 256;

static int even(int side) { return side / 2 * 2; }

static void refuse(const QString &textKey, int side, QSize size)
{
    throw Failure("the AI cannot work on this size", textKey,
                  {{"side", side}, {"w", size.width()}, {"h", size.height()}});
}

/// A selection with what lies around it.
static QRect surroundings(const QRect &selection, QSize canvas)
{
    // Both margins together: 100 cells become 116, with 8 more at each end. A length of 250 gets
    // only 256, and one of 10 gets 32.
    constexpr int border = 16;
    const auto side = [](int length) {
        return even(std::clamp(length + border, shortestAiSide, longestDescribedSide));
    };
    const QSize size(side(selection.width()), side(selection.height()));
    // Keeps the upper bound all - sent from going below 0, which std::clamp does not allow.
    if (canvas.width() < size.width() || canvas.height() < size.height())
        throw Failure("the canvas has no room around the selection", "voziruroErrInpaintOutOfRange");
    const auto start = [](int first, int length, int sent, int all) {
        // Centres the window, then pushes it back onto the canvas: 100 cells from 300 on a canvas
        // of 400 give 300 + 50 - 58 = 292, which becomes 284.
        return std::clamp(first + length / 2 - sent / 2, 0, all - sent);
    };
    return {{start(selection.x(), selection.width(), size.width(), canvas.width()),
             start(selection.y(), selection.height(), size.height(), canvas.height())},
            size};
}

CanvasChange planChange(const QString &action, QSize canvas, const QRect &selection)
{
    if (std::min(canvas.width(), canvas.height()) < shortestCanvas)
        throw Failure("the canvas is too small for the AI", "voziruroCanvasTooSmall");
    // Rounds up to an even side: 33 becomes 34, 32 stays, 20 becomes 32.
    const auto padded = [](int side) { return even(std::max(side, shortestAiSide) + 1); };
    const QSize whole(padded(canvas.width()), padded(canvas.height()));
    const bool isDescribed = action == "edit" || action == "inpaint";
    // Goes by area, so 512 x 128 is still sent as a whole.
    if (isDescribed && whole.width() * whole.height() > longestDescribedSide * longestDescribedSide) {
        if (selection.isEmpty())
            refuse("voziruroErrEditMaxCanvas", longestDescribedSide, canvas);
        if (std::max(selection.width(), selection.height()) > longestDescribedSide)
            refuse("voziruroErrInpaintTooLarge", longestDescribedSide, selection.size());
        return {surroundings(selection, canvas), selection};
    }
    if (std::max(whole.width(), whole.height()) > longestSide)
        refuse("voziruroErrEditTooLarge", longestSide, canvas);
    return {{{}, whole}, selection.isEmpty() ? QRect({}, canvas) : selection};
}
