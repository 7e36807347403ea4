/*
 * Watches messages appear, stack up and vanish by reading the colour of single pixels at a height
 * above the lower edge of the last message. The messages are sent through Layers and drawn by the
 * LayerHost of the page.
 */
#include "components/layers/Layers.h"
#include "support/TestView.h"

#include <QQuickItem>
#include <gtest/gtest.h>

// The fill of what lies at a place, below any text. The height is that above the lower edge of the last message.
static QColor fill(TestView &view, int height) { return view.picture().pixelColor(200, 312 - height); }

TEST(Toast, ShowsForItsTimeAboveEverythingAndLetsThePointerThrough)
{
    TestView view(R"(
        Rectangle {
            property int taps
            TapHandler { onTapped: taps++ }
            LayerHost {}
        })",
                  {400, 400});
    Layers &layers = view.shared<Layers>();
    layers.showToast("Saved", {{"duration", 300}});
    EXPECT_TRUE(view.waitUntil([&] { return fill(view, 3) == QColor("#3F3731"); }));
    // Two pixels below the edge the page is seen again, which pins the message's position.
    EXPECT_EQ(fill(view, -2), QColor(Qt::white));
    view.click(*view.root());
    EXPECT_EQ(view.root()->property("taps"), 1);
    EXPECT_TRUE(view.waitUntil([&] { return fill(view, 3) == QColor(Qt::white); }));

    layers.showToast("Copied");
    layers.showToast("Copied");
    layers.tellFailure("Not saved");
    // The failure comes last and stands lowest. The two equal messages share one place above it,
    // so height 93 is already free.
    EXPECT_TRUE(view.waitUntil([&] { return fill(view, 3) == QColor("#CC2B2B"); }));
    EXPECT_EQ(fill(view, 48), QColor("#3F3731")) << "the earlier message stands above";
    EXPECT_EQ(fill(view, 93), QColor(Qt::white)) << "and only once";

    layers.showToast("In the middle", {{"position", "center"}});
    layers.open("Tessellane.Components/ConfirmDialog");
    EXPECT_TRUE(view.waitUntil([&] { return fill(view, 97) == QColor("#3F3731"); })) << "above the dialog";
    view.keepPicture("toasts");
}
