/*
 * Builds the date field from QML in a program's window and checks the value it hands on: a chosen
 * day becomes its last second, clearing gives an empty text.
 */
#include "community/CommunityProgram.h"

TEST(ExpiryDateField, WritesTheEndOfADay)
{
    TestProgram program({800, 700});
    QQmlComponent component(qmlEngine(&program.window()));
    component.setData(R"(import Tessellane.Console
        ExpiryDateField {
            z: 1; width: 300; label: "Until"; hint: "For ever"
            onEdited: value => this.value = value
        })",
                      QUrl("qrc:/test/Test.qml"));
    QObject *field = component.createWithInitialProperties(
        {{"parent", QVariant::fromValue(program.window().contentItem())}, {"value", "2060-05-01 23:59:59"}});
    ASSERT_TRUE(field) << component.errorString().toStdString();
    // Hands the field to the window, which then deletes it; nothing else would own it.
    field->setParent(&program.window());

    program.press("2060-05-01"); // beyond the last day that can be chosen
    program.answer("Cancel");
    program.press("Clear the date");
    EXPECT_EQ(field->property("value"), "");
    program.press("For ever");
    program.answer("Today");
    EXPECT_TRUE(program.offers(QDate::currentDate().toString(Qt::ISODate)));
    EXPECT_EQ(field->property("value"), QDate::currentDate().toString(Qt::ISODate) + " 23:59:59");
    // Text that is no date is shown as it is and can still be cleared.
    field->setProperty("value", "next spring");
    EXPECT_TRUE(program.offers("next spring"));
    EXPECT_TRUE(program.offers("Clear the date"));
}
