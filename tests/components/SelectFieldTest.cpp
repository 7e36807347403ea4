/*
 * Opens a select field with a click and checks that the button of its option has the same colour
 * scheme as the field.
 */
#include "support/TestView.h"

#include <QQuickItem>
#include <gtest/gtest.h>

TEST(SelectField, OffersItsValuesInItsOwnColours)
{
    TestView view(R"(
        Item {
            LayerHost {}
            SelectField { scheme: WorkspaceColors; hint: "Shading"; options: [{value: 1, label: "Flat"}] }
        })");
    const QQuickItem &field = *view.button("Shading");
    view.click(field);
    EXPECT_EQ(view.button("Flat")->property("scheme"), field.property("scheme"));
}
