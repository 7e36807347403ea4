/*
 * Tests the "More" menu of the sidebar: which rows it offers to whom, which present values it
 * shows, and what choosing a row does. The menu runs in a small QML scene together with a
 * LayerHost, and the helpers work it by clicking on visible texts. Effects are read from the
 * shared objects, such as the theme, the router, the preferences or the opener for web pages.
 */
#include "api/session/AuthNotifier.h"
#include "components/layers/Layers.h"
#include "components/links/WebPages.h"
#include "components/motion/Motion.h"
#include "components/navigation/Router.h"
#include "components/texts/LanguageController.h"
#include "components/theme/Theme.h"
#include "core/settings/Preferences.h"
#include "support/TestView.h"

#include <QClipboard>
#include <QGuiApplication>
#include <QQuickItem>
#include <QSignalSpy>
#include <gtest/gtest.h>

static void collectRows(const QQuickItem *item, QStringList &rows)
{
    // Rows of the menu are told from other items by their "entry" property. The walk goes down the
    // item tree in child order, so the result also fixes the order of the rows.
    if (item->property("entry").isValid() && item->isVisible())
        rows << item->property("text").toString();
    for (const QQuickItem *child : item->childItems())
        collectRows(child, rows);
}

class SidebarMoreMenuTest : public testing::Test {
protected:
    // The helpers wait just 50 ms after a click or key, so motion is reduced before a menu opens.
    SidebarMoreMenuTest() { view.shared<Motion>().setReduced(true); }

    void choose(const QStringList &path)
    {
        // Each text is looked up only after the click before it, because a submenu's rows do not
        // exist for the user until its parent row is chosen.
        for (const QString &text : path) {
            view.click(*view.button(text));
            view.wait(50);
        }
    }

    QStringList rows()
    {
        choose({"More"});
        view.keepPicture("more");
        QStringList rows;
        collectRows(view.root()->window()->contentItem(), rows);
        // The menu is closed again, so that the next call can begin with "More" as well.
        view.pressKey(Qt::Key_Escape);
        view.wait(50);
        return rows;
    }

    /// What a row of the menu shows at its end.
    QString value(const QString &row)
    {
        choose({"More"});
        const QString value = view.button(row)->property("entry").toMap()["valueText"].toString();
        view.pressKey(Qt::Key_Escape);
        view.wait(50);
        return value;
    }

    TestView view{"import Tessellane.Shell\nItem { SidebarMoreMenu { y: 500 } LayerHost {} }", {600, 600}};
};

TEST_F(SidebarMoreMenuTest, OffersWhatTheUserMayUse)
{
    // The order is a ranking: a row is expected if its rank is not above that of the person. "Sign
    // out" has rank 1, so it is missing for a visitor (0) and present for a user (1) and an
    // inviter (2).
    enum Who { visitor, user, inviter };
    const struct {
        const char *text;
        Who who;
    } entries[] = {
        {"Theme", visitor},
        {"Language", visitor},
        {"Editor", visitor},
        {"Backup and restore", visitor},
        {"Cloud recycle bin", user},
        {"Browsing history", user},
        {"My credits", user},
        {"Task centre", user},
        {"Topics", visitor},
        {"Colouring game", visitor},
        {"Announcements", visitor},
        {"Tell a friend", visitor},
        {"Invite friends", inviter},
        {"How to use it", visitor},
        {"About us", visitor},
        {"Make a suggestion", visitor},
        {"Report AI content", visitor},
        {"Contact us", visitor},
        {"Sign out", user},
    };
    const auto expected = [&](Who who) {
        QStringList texts;
        for (const auto &entry : entries) {
            if (entry.who <= who)
                texts << entry.text;
        }
        return texts;
    };
    EXPECT_EQ(rows(), expected(visitor));

    view.shared<AuthNotifier>().change([](AuthState &state) {
        state.status = AuthStatus::authenticated;
        state.user = UserProfile();
    });
    EXPECT_EQ(rows(), expected(user));

    // Inviting depends on a feature switch in the app configuration, not on the profile. The user
    // set in the step before stays signed in.
    view.shared<AuthNotifier>().change([](AuthState &state) { state.appConfig.features.inviteEnabled = true; });
    EXPECT_EQ(rows(), expected(inviter));
}

TEST_F(SidebarMoreMenuTest, ShowsThePresentValues)
{
    EXPECT_EQ(value("Language"), "English");

    // An unknown mode shows the light theme.
    for (const auto &[mode, name] : {std::pair(1, "Dark"), {0, "Light"}, {2, "Light"}}) {
        view.shared<Theme>().setThemeMode(mode);
        EXPECT_EQ(value("Theme"), name);
    }
}

TEST_F(SidebarMoreMenuTest, OpensPagesAndChangesSettingsAtOnce)
{
    choose({"More", "Theme", "Dark"});
    EXPECT_TRUE(view.shared<Theme>().isDark());
    choose({"More", "Editor", "Basic"});
    EXPECT_EQ(value("Editor"), "Basic");
    choose({"More", "Contact us", "Copy"});
    EXPECT_EQ(QGuiApplication::clipboard()->text(), "support@tessellane.example");
    QStringList opened;
    // Replaces the opening of real pages from here on; returning true reports success. The full
    // encoding keeps the "%20" in the mail subject, so it can be compared exactly.
    view.shared<WebPages>().opener = [&](const QUrl &page) {
        opened += page.toString(QUrl::FullyEncoded);
        return true;
    };
    // The path is taken in two parts so that the picture shows the open submenu.
    choose({"More", "Contact us"});
    view.keepPicture("contact");
    choose({"Write an e-mail"});
    choose({"More", "How to use it"});
    // Stops the test here if a page is missing, because both entries are read by index next.
    ASSERT_EQ(opened.size(), 2);
    EXPECT_EQ(opened[0], "mailto:support@tessellane.example?subject=Tessellane%20Guild%20Support");
    EXPECT_TRUE(opened[1].contains("/tutorial/")) << opened[1].toStdString();
    choose({"More", "About us"});
    EXPECT_EQ(view.shared<Router>().location(), "/about");
    // From now on the rows bear Chinese texts, and the menu can only be found by its new name.
    choose({"More", "Language", "简体中文"});
    EXPECT_EQ(view.shared<LanguageController>().code(), "zh");

    choose({"更多"}); // and the window closes with an open menu
}

TEST_F(SidebarMoreMenuTest, TellsWhenASettingCannotBeStored)
{
    // The spy must listen before the signal is sent, or the toast would be missed.
    const QSignalSpy toasts(&view.shared<Layers>(), &Layers::toastWanted);
    view.shared<Preferences>().notStored();
    ASSERT_EQ(toasts.size(), 1);
    EXPECT_EQ(toasts[0][0], view.shared<LanguageController>().translate("settingsNotStored"));
}
