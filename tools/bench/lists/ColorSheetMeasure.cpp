// Opens all colours of a large palette, as the editor does.

#include "MeasureViews.h"
#include "canvas/drawing/Drawing.h"
#include "patterns/colors/HexColor.h"
#include "shell/start/Application.h"

/// 200 × 200 cells in all the colours that a pattern can have.
static void paint(Drawing &drawing)
{
    QList<PixelColor> colors;
    for (int i = 0; i < PatternDocument::mostColors; ++i)
        colors += {QString("%1%2").arg(QChar('A' + i % 26)).arg(i / 26), hexOf(uint(i) * 16000)};
    EditorLayer layer;
    // The 40,000 cells go through the colours in turn, so with 999 of them each is used at least
    // 40 times.
    for (int cell = 0; cell < 200 * 200; ++cell)
        layer.pixels.set(cell % 200, cell / 200, CellColor(colors[cell % colors.size()]));
    drawing.setColors(colors);
    drawing.open({200, 200}, {layer});
}

// Searches depth first and returns null if nothing fits. The count has to match the full palette,
// so a grid that a search has narrowed is not found; the check after the first letter relies on
// this.
static QQuickItem *findGrid(QQuickItem *item)
{
    if (item->inherits("QQuickGridView") && item->isVisible() && item->property("count") == PatternDocument::mostColors)
        return item;
    for (QQuickItem *child : item->childItems()) {
        if (QQuickItem *grid = findGrid(child))
            return grid;
    }
    return nullptr;
}

void measureColorSheet(Application &application, QQuickWindow &window)
{
    application.motion.setReduced(true); // else the sheet would build up over many frames
    application.router.goTo("/editor/doc/1"); // from where it is opened
    letRun(1500);
    Drawing drawing;
    paint(drawing);
    const QVariantMap properties{{"drawing", QVariant::fromValue(&drawing)}, {"title", "Palette"}};
    QList<double> openings;
    QObject *sheet = nullptr;
    const auto open = [&] { sheet = application.layers.open("Tessellane.Editor/ColorSheet", properties); };
    for (int i = 0; i < 10; ++i) {
        // The sheet of the round before closes off the clock and gets time to go. The last one
        // stays open for scrolling and searching.
        if (sheet)
            QMetaObject::invokeMethod(sheet, "close");
        letRun(300);
        openings += frameMilliseconds(window, open);
    }
    letRun(300);

    QQuickItem *grid = findGrid(window.contentItem());
    QList<double> frames;
    for (int i = 0; i < 150; ++i) {
        // Read again each time, so that the 150 steps of 40 pixels add up to 6,000 if the grid is
        // long enough.
        const double position = grid->property("contentY").toDouble();
        frames += frameMilliseconds(window, [&] { grid->setProperty("contentY", position + 40); });
        letRun(2);
    }
    grid->setProperty("contentY", 0);
    letRun(300);

    QList<double> letters;
    // The search text becomes A, A1, A, empty, B and empty again, so both narrowing and widening
    // are timed.
    for (const QString key : {"A", "1", "\b", "\b", "B", "\b"}) {
        // The typed character travels in the event's text; the key code only sets backspace apart,
        // and is Key_A even for 1 and B.
        QKeyEvent press(QEvent::KeyPress, key == "\b" ? Qt::Key_Backspace : Qt::Key_A, {}, key);
        letters += frameMilliseconds(window, [&] { QCoreApplication::sendEvent(&window, &press); });
        // A grid that still shows every colour after the letter would mean that the times below
        // measure nothing.
        if (key == "A" && findGrid(window.contentItem()))
            qFatal("the search has not heard of its letter");
        letRun(50);
    }
    printTitle("palette of 999 colours");
    print("opening it for the first time", openings.first(), "ms", 100);
    print("opening it again, slowest", part(openings.sliced(1), 1), "ms", 100);
    print("frame while scrolling, median", part(frames, 0.5), "ms", 4);
    print("frame while scrolling, slowest", part(frames, 1), "ms", 16);
    print("letter of a search, slowest", part(letters, 1), "ms", 50);
}
