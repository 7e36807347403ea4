/*
 * Puts an expiry field beside a form in QML and follows a value both ways: what the form is given
 * shows in the field, and what is chosen or cleared in the field is read back from the form.
 */
#include "community/CommunityProgram.h"
#include "components/forms/Form.h"

TEST(FormExpiry, WritesTheEndOfADay)
{
    TestProgram program({800, 700});
    QQmlComponent component(qmlEngine(&program.window()));
    component.setData(R"(import QtQuick
        import Tessellane.Console
        Item {
            property TitleForm form: TitleForm {}
            z: 1; width: 300
            FormExpiry { name: "limit_expire_time"; label: "Until"; hint: "For ever" }
        })",
                      QUrl("qrc:/test/Test.qml"));
    QObject *view =
        component.createWithInitialProperties({{"parent", QVariant::fromValue(program.window().contentItem())}});
    ASSERT_TRUE(view) << component.errorString().toStdString();
    view->setParent(&program.window());
    Form &form = *view->property("form").value<Form *>();
    // Looks the value up anew at each call, so each check sees the latest edit.
    const auto written = [&] { return form.values()["limit_expire_time"]; };

    // The form keeps the time of day, but the field shows the day alone.
    form.set("limit_expire_time", "2060-05-01 23:59:59");
    program.press("2060-05-01"); // beyond the last day that can be chosen
    program.answer("Cancel");
    program.press("Clear the date");
    EXPECT_EQ(written(), "");
    program.press("For ever");
    program.answer("Today");
    EXPECT_TRUE(program.offers(QDate::currentDate().toString(Qt::ISODate)));
    EXPECT_EQ(written(), QDate::currentDate().toString(Qt::ISODate) + " 23:59:59");
    form.set("limit_expire_time", "next spring");
    EXPECT_TRUE(program.offers("next spring"));
    EXPECT_TRUE(program.offers("Clear the date"));
}
