/*
 * Lays out a top bar at several widths and compares the scene positions of its title and buttons.
 * The title must stay between Back and Share, and is centred only where there is room.
 */
#include "support/TestView.h"

#include <gtest/gtest.h>

TEST(BlockTopBar, KeepsItsTitleInTheMiddleAndOffItsButtons)
{
    const struct {
        int width;
        const char *title;
        bool isInTheMiddle;
    } cases[] = {{400, "Cats", true},
                 {260, "Cats and dogs", false}, // it makes way for the buttons
                 {260, "Donaudampfschifffahrtsgesellschaft", false}};
    for (const auto &[width, title, isInTheMiddle] : cases) {
        TestView view(QByteArray("Item { BlockTopBar { title: '") + title + R"('
            ShadowIconButton { text: 'Share'; icon.name: 'share' }
            ShadowIconButton { text: 'Refresh'; icon.name: 'refresh' }
        } })",
                      {width, 200});
        const auto placeOf = [](const QQuickItem &item) { return item.mapRectToScene(item.boundingRect()); };
        const QRectF end = placeOf(*view.button("Share"));
        const QRectF start = placeOf(*view.button("Back"));
        const QQuickItem *label = nullptr;
        // The title has no accessor here, so it is found by its text among the siblings of the
        // Back button.
        for (const QQuickItem *part : view.button("Back")->parentItem()->childItems()) {
            if (part->property("text") == title)
                label = part;
        }
        ASSERT_TRUE(label);
        const QRectF place = placeOf(*label);
        EXPECT_GT(place.left(), start.right()) << title;
        EXPECT_LT(place.right(), end.left()) << title;
        // Both sides must agree, so a title expected off centre fails if it is centred. At width
        // 400 the centre may lie between 199 and 201.
        EXPECT_EQ(std::abs(place.center().x() - width / 2.0) <= 1, isInTheMiddle) << title;
    }
}
