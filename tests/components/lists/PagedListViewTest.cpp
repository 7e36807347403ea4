/*
 * Shows a paged list view in a window and checks which cards it builds, where they stand and what
 * it asks of a server that the test can change. ListView loads the QML and finds the people object
 * in it. A test then edits people.all, refreshes the list, since the edits alone do not reach the
 * cards, and lets the frames settle before it measures. Cards are told apart by their text, the
 * person's name, and their places are those in the window, so scrolling changes them.
 */
#include "components/lists/TestPeople.h"
#include "components/motion/Motion.h"
#include "components/press/PressGuard.h"
#include "support/TestView.h"

#include <QSignalSpy>
#include <QTest>
#include <gtest/gtest.h>

namespace {

/// A view of people, 400 × 600, without motion.
class ListView : public TestView {
public:
    // The base has to load the QML first: that makes the People object, which enters itself in
    // TestPeople::latest, and people is bound to it afterwards. A count of 0 adds nobody, but the
    // list is still refreshed.
    explicit ListView(const QByteArray &properties = {}, int count = 0)
        : TestView(qml(properties), {400, 600})
        , people(*TestPeople::latest)
    {
        shared<Motion>().setReduced(true);
        people.add(1, count);
        people.list.refresh();
        picture();
    }

    TestPeople &people;

    /// Once all cards are there, as some come with later frames.
    QImage picture()
    {
        QImage shown;
        QList<QQuickItem *> before;
        // Compares the cards as pointers, before and after two pictures and a pause, so the loop
        // ends with the first round that neither builds nor loses a card.
        do {
            before = cards();
            TestView::picture();
            wait(5);
            shown = TestView::picture();
        } while (cards() != before);
        return shown;
    }

    QQuickItem &flickable() const { return *find("list")->findChild<QQuickItem *>("scrolling"); }
    void resize(QSize size)
    {
        root()->window()->resize(size);
        waitUntil([&] { return QSize(int(root()->width()), int(root()->height())) == size; });
        settle();
    }
    /// The neighbours of what is seen come one by one, each with a frame.
    void settle()
    {
        for (int calmFrames = 0; calmFrames < 3;) {
            const QList<QQuickItem *> before = cards();
            picture();
            QCoreApplication::processEvents();
            calmFrames = cards() == before ? calmFrames + 1 : 0;
        }
    }
    void drag(QPoint from, QPoint to)
    {
        press(from);
        // Multiplies before it divides, so the last step lands exactly on the goal. From 100 to 80
        // the hand moves one pixel a step.
        for (int step = 1; step <= 20; ++step)
            move(from + (to - from) * step / 20);
        letGo(to);
    }
    /// A hand that has rested throws nothing.
    void letGo(QPoint place)
    {
        QTest::mouseRelease(root()->window(), Qt::LeftButton, {}, place, 150);
        picture();
    }
    double position() const { return flickable().property("contentY").toDouble(); }
    void scrollTo(double position)
    {
        flickable().setProperty("contentY", position);
        settle();
    }

    QList<QQuickItem *> cards() const
    {
        QList<QQuickItem *> cards;
        // A card can be in the object tree and yet hidden. The order is that of the tree, not of
        // the places on the screen.
        for (QQuickItem *card : root()->findChildren<QQuickItem *>("card")) {
            if (card->isVisible())
                cards.append(card);
        }
        return cards;
    }
    QQuickItem *card(int id) const
    {
        for (QQuickItem *card : cards()) {
            // Finds only people whose name is their id, as add makes them; a copy that gets a new
            // id still goes by its old name.
            if (card->property("text") == QString::number(id))
                return card;
        }
        return nullptr;
    }
    double placeOf(int id) const { return card(id) ? card(id)->mapToScene({}).y() : -1; }

private:
    // Static, as it runs before the base exists. The type must be registered before the base loads
    // the text that imports it.
    static QByteArray qml(const QByteArray &properties)
    {
        qmlRegisterType<TestPeople>("Tests", 1, 0, "People");
        return "import Tests\n"
               "PagedListView { objectName: 'list'; list: people.list; focus: true; People { id: people }\n"
               "emptyView: EmptyStateView { title: 'Nobody' }\n"
               "delegate: BareButton { objectName: 'card'; required property var modelData; required property int "
               "index\n"
               "text: modelData.name; height: modelData.height; contentItem: Label { text: parent.text } }\n"
            + properties + "}";
    }
};

} // namespace

/// Cards follow each other in every column and leave no hole in the window.
static void expectFullColumns(const ListView &view, int gap)
{
    std::map<double, QList<QQuickItem *>> columns;
    for (QQuickItem *card : view.cards())
        columns[card->x()].append(card);
    for (auto &[x, cards] : columns) {
        std::ranges::sort(cards, {}, &QQuickItem::y);
        // The first card may begin no lower than the top margin of 12, and the last must reach the
        // window's lower edge at 600. A test that resizes the window has to keep that height.
        EXPECT_LE(cards.first()->mapToScene({}).y(), 12);
        EXPECT_GE(cards.last()->mapToScene({0, cards.last()->height()}).y(), 600);
        for (int i = 1; i < cards.size(); ++i)
            EXPECT_NEAR(cards[i]->y(), cards[i - 1]->y() + cards[i - 1]->height() + gap, 1) << x;
    }
}

TEST(PagedListView, BuildsOnlyWhatIsSeenOfALongList)
{
    for (const QByteArray properties : {"", "columns: 3; gap: 7", "columns: 3; gap: 7; masonry: true"}) {
        SCOPED_TRACE(properties.toStdString());
        ListView view(properties);
        view.people.add(1, 5000);
        if (properties.contains("masonry")) {
            // Heights run from 40 to 99: id 1 gets 47, and id 10 gets 50, as 70 % 60 is 10.
            for (Person &person : view.people.all)
                person.height = 40 + person.id * 7 % 60;
        }
        view.people.list.refresh();
        // No events run in this loop; it relies on people who answer at once, as they do while
        // isSlow is off.
        while (view.people.list.loadMoreStatus() != PagedList::NoMore)
            view.people.list.loadMore();
        const int columns = properties.isEmpty() ? 1 : 3;
        // Jumps far down, a little back and up again, as the cards must be right from either
        // direction. 5000 cards of 50 in one column are 250,000 high, so 40,000 lies well inside.
        for (const double position : {0.0, 900.0, 3000.0, 40'000.0, 39'000.0, 400.0, 0.0}) {
            view.scrollTo(position);
            EXPECT_LT(view.cards().size(), 40 * columns);
            expectFullColumns(view, properties.isEmpty() ? 0 : 7);
        }
        view.resize({700, 600});
        expectFullColumns(view, properties.isEmpty() ? 0 : 7);
    }
}

static bool tellsEnd(const QQuickItem *item)
{
    return item->property("text") == "That's all" || std::ranges::any_of(item->childItems(), tellsEnd);
}

TEST(PagedListView, TellsItsEndOnlyWhenSomethingWasOutOfSight)
{
    // Three cards of 50 take 150 of the 600 pixels; the twenty that there are later take 1000 and
    // have to scroll.
    ListView view("", 3);
    EXPECT_FALSE(tellsEnd(view.root()));
    view.people.add(4, 20);
    view.people.list.refresh();
    view.settle();
    EXPECT_TRUE(tellsEnd(view.root()));
}

TEST(PagedListView, TouchesOneCardWhenOneItemChanges)
{
    ListView view("", 20);
    view.settle();
    const QList<QQuickItem *> before = view.cards();
    QStringList texts;
    for (QQuickItem *card : before) {
        // The signal belongs to a property declared in QML, so it is named by a string. Passing it
        // on to touched lets one spy count the changes of all these cards.
        QObject::connect(card, SIGNAL(modelDataChanged()), &view.people, SIGNAL(touched()));
        texts.append(card->property("text").toString());
    }
    QSignalSpy touched(&view.people, &TestPeople::touched);
    view.people.all[2].name = "Ada";
    view.people.list.refresh();
    view.picture();
    texts[2] = "Ada";
    EXPECT_EQ(view.cards(), before);
    EXPECT_EQ(touched.size(), 1);
    for (int i = 0; i < before.size(); ++i)
        EXPECT_EQ(before[i]->property("text"), texts[i]);
}

TEST(PagedListView, CountsADoubleClickOnceAlsoWhereACardGetsAnotherItem)
{
    ListView view;
    new PressGuard(*view.root()->window());
    for (int id = 1; id <= 300; ++id)
        view.people.all.append({.id = id, .name = "Cat"});
    view.people.list.setPageSize(300);
    view.people.list.refresh();
    view.picture();
    QQuickItem &card = *view.cards().first();
    QSignalSpy clicked(&card, SIGNAL(clicked()));
    view.click(card);
    std::ranges::reverse(view.people.all);
    view.people.list.refresh();
    view.picture();
    ASSERT_EQ(view.cards().first(), &card);
    // QTest moves its mouse clock on by the double-click interval after a release, to keep clicks
    // apart. Taking back all but 100 milliseconds makes the next click the second half of a double
    // click.
    QTest::lastMouseTimestamp -= QTest::mouseDoubleClickInterval - 100;
    view.click(card);
    EXPECT_EQ(clicked.size(), 1);
    view.click(card);
    EXPECT_EQ(clicked.size(), 2);
}

TEST(PagedListView, KeepsTheReadersPlace)
{
    for (const char *properties : {"", "columns: 3", "columns: 3; masonry: true"}) {
        SCOPED_TRACE(properties);
        ListView view(properties);
        QList<Person> &all = view.people.all;
        view.people.add(1, 20);
        for (Person &person : all)
            person.height = 300;
        view.people.list.refresh();
        view.picture();
        view.scrollTo(700);
        // Cards are 300 high. At 700, card 4 of a single column is in sight, as it begins at 12 +
        // 900 = 912; in three columns, card 7 begins the third row.
        const int seen = properties[0] ? 7 : 4;
        const double place = view.placeOf(seen);
        const auto refresh = [&] {
            view.people.list.refresh();
            view.picture();
        };

        // Ids begin at 1 and indexes at 0, so index 4 is id 5, the card after the watched one.
        all.move(seen, 0); // the neighbour in sight, as when it was changed last
        refresh();
        EXPECT_EQ(view.placeOf(seen), place);
        // The copies keep the last person's name, so they are not mistaken for the watched card.
        for (int id = 21; id <= 23; ++id) {
            all.prepend(all.last());
            all.first().id = id;
        }
        refresh();
        EXPECT_EQ(view.placeOf(seen), place);
        all.remove(0, 3);
        refresh();
        EXPECT_EQ(view.placeOf(seen), place);

        view.press({200, 300});
        for (int y = 295; y >= 250; y -= 5)
            view.move({200, y});
        const double held = view.placeOf(seen);
        EXPECT_LT(held, place);
        for (int id = 41; id <= 43; ++id) {
            all.prepend(all.last());
            all.first().id = id;
        }
        refresh();
        EXPECT_EQ(view.placeOf(seen), held) << "while the hand moves it";
        view.letGo({200, 250});
        EXPECT_TRUE(view.waitUntil([&] { return !view.flickable().property("moving").toBool(); }));
        view.picture();
        EXPECT_EQ(view.placeOf(seen), held) << "and once it is let go";

        view.scrollTo(0);
        all.prepend(all.last());
        all.first().id = 30;
        all.first().name = "30";
        refresh();
        EXPECT_EQ(view.placeOf(30), 12) << "who is at the top sees what is new";
    }
}

TEST(PagedListView, LoadsOnWhileThereIsRoom)
{
    ListView view;
    view.people.add(1, 100);
    // A page of 20 fills only 200 of the 600 pixels, so the view has to ask for more by itself.
    for (Person &person : view.people.all)
        person.height = 10;
    view.people.list.refresh();
    EXPECT_TRUE(view.waitUntil([&] { return view.people.ids().size() == 100; })) << "nothing had to scroll";

    // With 1 even the first page fails. With 2, further down, the first arrives and the second
    // fails, which leaves 20 people and another button to try again.
    view.people.brokenPage = 1;
    view.people.list.startOver();
    QQuickItem *retry = view.button("Try again");
    view.people.brokenPage = 2;
    view.people.askedPages.clear();
    view.click(*retry);
    retry = view.button("Try again");
    EXPECT_EQ(view.people.ids().size(), 20);
    EXPECT_EQ(view.people.askedPages, QList<int>({1, 2})) << "a failure is not repeated by itself";
    view.drag({200, 100}, {200, 80});
    EXPECT_EQ(view.people.askedPages, QList<int>({1, 2, 2})) << "but whoever scrolls on wants more";
    retry = view.button("Try again");
    view.people.brokenPage = TestPeople::healthy;
    view.click(*retry);
    EXPECT_TRUE(view.waitUntil([&] { return view.people.ids().size() == 100; }));
}

TEST(PagedListView, RefreshesWhenPulledOrAsked)
{
    ListView view("", 5);
    view.people.askedPages.clear();
    view.drag({200, 100}, {200, 150});
    EXPECT_TRUE(view.people.askedPages.isEmpty());
    // The second pull has to start from a list at rest, or the 50 pixels of the first could add to
    // its 250.
    EXPECT_TRUE(view.waitUntil([&] { return view.position() == 0; }));
    view.drag({200, 100}, {200, 350});
    EXPECT_EQ(view.people.askedPages, QList<int>({1}));
    view.people.brokenPage = 1;
    view.pressKey(Qt::Key_F5);
    EXPECT_EQ(view.people.askedPages, QList<int>({1, 1}));
    EXPECT_EQ(view.cards().size(), 5);
}

TEST(PagedListView, IsSteeredByKeyboard)
{
    ListView view("columns: 2", 40);
    const auto focused = [&] { return view.root()->window()->activeFocusItem()->property("text").toString(); };
    view.card(1)->forceActiveFocus(Qt::TabFocusReason);
    // Two columns put 1 and 2 above 3 and 4. Left from 3 goes back to 2 in the row above, and Up
    // in the first row stays.
    const std::pair<Qt::Key, const char *> keys[] = {{Qt::Key_Right, "2"}, {Qt::Key_Down, "4"}, {Qt::Key_Tab, "5"},
                                                     {Qt::Key_Up, "3"},    {Qt::Key_Left, "2"}, {Qt::Key_Up, "2"}};
    for (const auto &[key, text] : keys) {
        view.pressKey(key);
        EXPECT_EQ(focused(), text);
    }
    EXPECT_GT(view.card(2)->z(), view.card(4)->z()) << "its ring lies over the card below";
    for (int i = 0; i < 15; ++i) {
        view.pressKey(Qt::Key_Down);
        view.picture();
    }
    // Fifteen rows below card 2, with two cards in each: 2 + 15 × 2 = 32.
    EXPECT_EQ(focused(), "32");
    EXPECT_GT(view.placeOf(32), 0);
    // The window's height less the card's 50, so the whole card is in sight.
    EXPECT_LE(view.placeOf(32), 550);

    // Index 31 is id 32. It leaves the server as well as the list, so that the two agree.
    view.people.all.removeAt(31);
    view.people.list.removeItems([](const Person &person) { return person.id == 32; });
    EXPECT_EQ(focused(), "33") << "the keyboard goes on from where it was";
}

TEST(PagedListView, StaysWhereItIsWhenACardAtItsEdgeIsPressed)
{
    ListView view({}, 40);
    // Card 1 reaches from 12 to 62, so its upper 13 pixels are now out of sight; taking the focus
    // must not scroll them back.
    view.scrollTo(25);
    view.click(*view.card(1));
    EXPECT_TRUE(view.card(1)->hasActiveFocus());
    EXPECT_EQ(view.position(), 25);
}

// As when an album opens below a head that has shrunk.
TEST(PagedListView, ShowsItsFirstCardsWhereverItStands)
{
    ListView view("topPadding: 400; reach: 300");
    view.scrollTo(300);
    view.people.add(1, 3);
    view.people.list.refresh();
    view.settle();
    EXPECT_EQ(view.cards().size(), 3);
    // The padding of 400 less the 300 scrolled away.
    EXPECT_EQ(view.placeOf(1), 100);
}

TEST(PagedListView, LetsNoCardCoverWhatItsNeighbourLaysOverIt)
{
    qmlRegisterType<TestPeople>("Tests", 1, 0, "People");
    TestView view("import Tests\n"
                  R"(PagedListView {
        list: people.list
        People { id: people }
        delegate: Rectangle {
            required property var modelData
            height: 60
            color: "white"
            BareButton { objectName: "button" + modelData.id; y: 20; width: 20; height: 20; text: "Open" }
            Rectangle { x: 100; y: -10; width: 20; height: 20; color: "red" }
        }
    })");
    TestPeople::latest->add(1, 3);
    TestPeople::latest->list.refresh();
    ASSERT_TRUE(TestView::waitUntil([&] { return view.root()->findChild<QQuickItem *>("button3"); }));
    view.find("button1")->forceActiveFocus(Qt::TabFocusReason);
    // Five pixels above the lower edge of the first card. The second card's square begins 10 above
    // its own card and so lies here, unless focus lifts the first card over it.
    const QPoint overlap(110, 12 + 60 - 5);
    EXPECT_EQ(view.picture().pixelColor(overlap), QColor("red"));
}
