#include "community/CommunityProgram.h"

#include <QQmlProperty>

namespace {

class TaskCenterTest : public testing::Test {
protected:
    using Program = CommunityProgram;

    /// The button of a task, once it says so.
    static QQuickItem *button(const Program &program, const QString &text, const QString &task)
    {
        QQuickItem *found = nullptr;
        const bool isThere = QTest::qWaitFor([&] {
            // Several tasks carry a button with the same text, so the accessible description,
            // which holds the title of the task, tells them apart.
            for (QQuickItem *control : program.controlsNamed(text)) {
                if (QQmlProperty(control, "Accessible.description", qmlContext(control)).read() == task)
                    found = control;
            }
            return found != nullptr;
        });
        // Callers dereference the result at once, so a missing button ends the test with an
        // exception that names the task.
        if (!isThere)
            throw std::runtime_error("nothing to press for " + task.toStdString());
        return found;
    }
    auto paid(const QString &scene) const { return std::ranges::count(mei.ledger, scene, &standin::Booking::scene); }

    StandInServer server;
    Account &mei = server.accounts.add("mei", "secret");
};

} // namespace

TEST_F(TaskCenterTest, PaysOnceInTwoPrograms)
{
    Program here(server, mei);
    Program there(server, mei);
    for (Program *program : {&here, &there})
        program->open("/tasks");
    // The button is looked up before the other program claims, so that it is pressed in its
    // outdated state.
    QQuickItem *late = button(there, "Claim", "Come by today");

    here.press(*button(here, "Claim", "Come by today"));
    EXPECT_EQ(here.toast(), "You got 2 credits.");
    // The claim brings 2 credits and the check-in below 3, so the balance goes from 120 to 122 and
    // then to 125. A second payment in either program would show as another sum.
    EXPECT_TRUE(here.shows("122"));
    EXPECT_TRUE(here.shows("Claimed"));

    there.press(*late);
    EXPECT_EQ(there.toast(), "Claimed");
    EXPECT_TRUE(there.shows("Claimed") && there.shows("122"));
    EXPECT_EQ(paid("task:daily_login"), 1);

    here.press("Check in");
    EXPECT_EQ(here.toast(), "Welcome back! You got 3 credits.");
    there.press("Check in");
    EXPECT_EQ(there.toast(), "Checked in today");
    EXPECT_TRUE(there.shows("125"));
    EXPECT_EQ(paid("checkin"), 1);

    here.open("/profile/credits");
    EXPECT_TRUE(here.shows("Daily check-in") && here.shows("Task done") && here.shows("+3"));
}

TEST_F(TaskCenterTest, ShowsWhatWasDoneElsewhereWhenOneComesBack)
{
    Program program(server, mei);
    program.open("/tasks");
    program.press(*button(program, "Go", "Make your first pattern"));
    ASSERT_TRUE(program.comesTo("/create-canvas"));
    // The task is fulfilled on the server alone while its page lies behind another one. Going back
    // must load the tasks again, or there would be no "Claim" to press.
    server.rewards.deeds += {mei.uuid(), "beginner_create_artwork"};
    program.press("Back");
    program.press(*button(program, "Claim", "Make your first pattern"));
    EXPECT_EQ(program.toast(), "You got 5 credits.");
    EXPECT_TRUE(program.shows("1/3"));
}

TEST_F(TaskCenterTest, LeadsToWhereATaskIsDone)
{
    const std::pair<const char *, const char *> tasks[] = {
        {"create-canvas", "/create-canvas"}, {"bead-inventory", "/beads"},   {"bead-tasks", "/bead-tasks"},
        {"motif-atlas", "/motifs"},          {"coloring-home", "/coloring"}, {"profile/edit", "/profile/edit"},
        {"invite", "/profile/invite"},       {"profile", "/profile"},        {"lottery", "/home"},
    };
    for (const auto &[route, location] : tasks) {
        // This is a copy, so the existing task stays as it is. The route serves as code and title
        // as well, which lets button() find each new task by its route.
        auto task = server.rewards.tasks.last();
        for (const char *field : {"code", "title", "actionRoute"})
            task.fields[QLatin1String(field)] = route;
        server.rewards.tasks += task;
    }
    Program program(server, mei);
    for (const auto &[route, location] : tasks) {
        // Every round ends on another page, so the page of tasks and its tab are opened afresh.
        program.open("/tasks");
        program.press("Achievements");
        EXPECT_TRUE(program.shows("Making") && program.shows("Friends"));
        program.press(*button(program, "Go", route));
        EXPECT_TRUE(program.comesTo(location)) << route;
    }
}

TEST_F(TaskCenterTest, KeepsWhatItShowsWhenItCannotBeLoadedAnew)
{
    Program program(server, mei);
    server.disturb("/api/tasks", {.code = 500});
    program.open("/tasks");
    program.press("Try again");
    ASSERT_TRUE(program.shows("Come by today"));
    // The first failure met an empty page and led to "Try again". This one meets a filled page,
    // which has to keep its rows and tell of the failure in a toast.
    server.disturb("/api/tasks", {.code = 500});
    program.press("Refresh");
    EXPECT_NE(program.toast(), "no toast");
    EXPECT_TRUE(program.words().contains("Come by today"));
}

TEST_F(TaskCenterTest, RenewsAllThatBelongsToTheUserWithHisCredits)
{
    Program program(server, mei);
    program.open("/profile/credits");
    ASSERT_TRUE(program.shows("Welcome gift"));
    // The notice comes after the page has loaded, so an unread count of 1 can't stem from the
    // first load.
    server.notifications.tell(mei.uuid(), standin::Notifications::systemNotice);
    program.press("Refresh");
    EXPECT_TRUE(QTest::qWaitFor([&] { return program.shared<AuthNotifier>().state().unreadCount == 1; }));
}
