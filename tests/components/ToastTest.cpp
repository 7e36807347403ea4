#include "components/layers/Layers.h"
#include "support/TestView.h"

#include <QQuickItem>
#include <gtest/gtest.h>

// The fill of what lies at a place, left of any text.
static QColor fill(TestView &view, int bottom) { return view.picture().pixelColor(200, 300 - bottom); }

TEST(Toast, ShowsForItsTimeAboveEverythingAndLetsThePointerThrough)
{
    TestView view(R"(
        Rectangle {
            property int taps
            TapHandler { onTapped: taps++ }
            LayerHost {}
        })");
    Layers &layers = view.shared<Layers>();
    layers.showToast("Saved", {{"duration", 300}});
    EXPECT_TRUE(view.waitUntil([&] { return fill(view, 33) == QColor("#3F3731"); }));
    EXPECT_EQ(fill(view, 28), QColor(Qt::white));
    view.click(*view.root());
    EXPECT_EQ(view.root()->property("taps"), 1);
    EXPECT_TRUE(view.waitUntil([&] { return fill(view, 33) == QColor(Qt::white); }));

    layers.showToast("Copied");
    layers.showToast("Copied");
    layers.showToast("Not saved", {{"tone", "danger"}});
    EXPECT_TRUE(view.waitUntil([&] { return fill(view, 33) == QColor("#CC2B2B"); }));
    EXPECT_EQ(fill(view, 78), QColor("#3F3731")) << "the earlier message stands above";
    EXPECT_EQ(fill(view, 123), QColor(Qt::white)) << "and only once";

    layers.showToast("In the middle", {{"position", "center"}});
    layers.open("Tessellane.Components/ConfirmDialog");
    EXPECT_TRUE(view.waitUntil([&] { return fill(view, 135) == QColor("#3F3731"); })) << "above the dialog";
    view.keepPicture("toasts");
}
