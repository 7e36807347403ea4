/*
 * Opens a 512 by 512 pattern in a 900 by 560 window, turns the wheel six times at one point and
 * saves a picture at the start and after each turn, to be looked at.
 */
#include "canvas/view/CanvasView.h"
#include "conversion/ConvertedDocument.h"
#include "conversion/engine/ImageConverter.h"
#include "editor/support/TestEditor.h"
#include <QFile>
#include <QTest>
#include <QWheelEvent>
#include <gtest/gtest.h>
TEST(Tmp, Large)
{
    TestEditor editor({900, 560});
    QFile picture(":/assets/images/cat_mascot.webp");
    picture.open(QIODevice::ReadOnly);
    const auto doc = documentFromConvertResult(convertImageToPattern({picture.readAll(), {512, 512}}), {"Cat", "1", "Layer 1"});
    editor.application.router.pushView("Tessellane.Editor/EditorScreen", {{"document", QVariant::fromValue(doc)}});
    QTest::qWait(300);
    // QImage::save creates no folders, so this one has to exist.
    editor.picture().save("/tmp/spics/y-512.png");
    for (int i = 0; i < 6; ++i) {
        const QPointF at(370, 250);
        // Three turns of 200, then three of 1200. With 120 for one notch of a common wheel, that
        // is about 1.7 notches and then 10.
        QWheelEvent event(at, at, {}, {0, i < 3 ? 200 : 1200}, {}, {}, Qt::NoScrollPhase, false);
        QCoreApplication::sendEvent(&editor.window(), &event);
        QTest::qWait(100);
        editor.picture().save(QString("/tmp/spics/y-512-%1.png").arg(i));
    }
}
