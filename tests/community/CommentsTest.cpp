#include "api/comments/Comments.h"
#include "community/CommunityProgram.h"
#include "community/comments/CommentDrafts.h"
#include "community/comments/CommentPanels.h"
#include "components/files/FileDialogs.h"
#include "components/pages/PageObject.h"
#include "support/TestView.h"

#include <QBuffer>

/// The work that a CommentSection stands below, always the present one.
class TestArtwork : public PageObject {
    Q_OBJECT
    Q_PROPERTY(QVariant artwork READ artwork NOTIFY changed)

public:
    using PageObject::PageObject;

    // QML calls this after creating the object and before setting its properties. The connection
    // is made here, as the inherited constructors leave no place for it.
    void classBegin() override
    {
        PageObject::classBegin();
        // Merges the changed values into the record and tells the binding, which is how the
        // comment count below the work moves on. The first argument, naming what has changed, goes
        // unread; that suffices as long as a test has a single work.
        connect(&shared<Artworks>(), &Artworks::changed, this, [this](const QVariant &, const QJsonObject &values) {
            updateRecord(present, values);
            emit changed();
        });
    }
    QVariant artwork() const { return QVariant::fromValue(present); }

    // Has to be set before the QML is shown, because assigning it emits no signal.
    static inline ArtworkSummary present;

signals:
    void changed();
};

namespace {

/// Mei has published a cat, and Ana looks at it.
class CommentsTest : public testing::Test {
protected:
    CommentsTest() { qmlRegisterType<TestArtwork>("Test", 1, 0, "TestArtwork"); }

    QVariantMap target() const { return {{"kind", "artwork"}, {"id", cat}}; }
    static void open(CommunityProgram &program, const QVariantMap &target, const QVariantMap &options = {})
    {
        program.shared<CommentPanels>().open(target, 0, options);
    }
    // Gives the same draft that the panel and the section for this target use, so text set here
    // can be sent with their buttons.
    CommentDraft &draft(CommunityProgram &program) const { return *program.shared<CommentDrafts>().of(target()); }
    /// What the latest request to post said.
    QJsonObject posted() const { return server.requestsTo("/api/comment").last().json(); }

    StandInServer server;
    const Account &mei = server.accounts.add("mei", "secret");
    const Account &ana = server.accounts.add("ana", "secret");
    const qint64 cat = server.artworks.add(mei, "Cat", {"r.", ".r"}).id();
};

} // namespace

TEST_F(CommentsTest, StandBelowTheWorkAndAreAnswered)
{
    const qint64 question = server.comments.add(mei, cat, "Do you like it?").id;
    CommunityProgram anas(server, ana);
    TestArtwork::present = await(anas.artworks().fetchArtwork(cat));
    // Disturbs one request only: the section shows its error, and "Try again" then succeeds.
    server.disturb("/api/comment/list", {.code = 500});
    anas.show("TestArtwork { id: work } CommentSection { anchors.fill: parent; artwork: work.artwork }");
    anas.press("Try again");
    ASSERT_TRUE(anas.shows("Do you like it?"));
    EXPECT_TRUE(anas.offers("mei: Do you like it?"));
    anas.press("What do you think?");
    // Spaces around the text are dropped, and markup must appear as plain characters instead of
    // being rendered.
    draft(anas).setText("  <b>Sweet</b>\n");
    anas.answer("Send");
    ASSERT_TRUE(anas.shows("<b>Sweet</b>"));
    EXPECT_EQ(anas.toast(), "Comment sent");
    EXPECT_TRUE(anas.shows("2")) << "of the work";

    anas.press("View all");
    ASSERT_TRUE(anas.shows("Comments 2"));
    anas.answer("Reply"); // to Mei, as nobody answers himself
    draft(anas).setText("Very much");
    anas.answer("Send");
    ASSERT_TRUE(anas.shows("Very much"));
    EXPECT_TRUE(anas.shows("Comments 3"));
    EXPECT_EQ(posted()["reply_to_id"], question);
    const QList<QQuickItem *> texts = anas.texts();
    // Looks for the text that is exactly the author's name. The check against end() has to come
    // before the pointer is used.
    const auto name =
        std::ranges::find_if(texts, [](const QQuickItem *text) { return text->property("text") == "mei"; });
    ASSERT_NE(name, texts.end());
    anas.click(**name);
    EXPECT_TRUE(anas.comesTo(QString("/users/%1").arg(mei.profile["public_id"].toInteger())));

    CommunityProgram meis(server, mei);
    open(meis, target());
    meis.press("Show 1 reply");
    ASSERT_TRUE(meis.shows("Very much"));
    meis.answer("Like");
    // The server keeps comments in the order they were added: 0 is the question, 1 is Ana's
    // "Sweet" and 2 is "Very much". The first "Like" that Mei meets is that of number 1.
    EXPECT_TRUE(QTest::qWaitFor([&] { return server.comments.comments[1].likes.contains(mei.uuid()); }));
}

TEST_F(CommentsTest, ShowAnAnswerToAnAnswerInItsThread)
{
    const qint64 top = server.comments.add(mei, cat, "Top").id;
    for (int number = 1; number <= 4; ++number)
        server.comments.add(mei, cat, "Answer " + QString::number(number), top);
    CommunityProgram program(server, ana);
    // Index 0 is the top comment, so index 2 is "Answer 2". The panel opens the thread of wantedId
    // and prepares a reply to answeredId.
    open(program, target(), {{"wantedId", top}, {"answeredId", server.comments.comments[2].id}});
    ASSERT_TRUE(program.shows("Answer 3")) << "its thread opens by itself";
    EXPECT_TRUE(program.shows("Reply to mei")) << "and the one is answered for which the comments have opened";
    // Types without clicking anywhere first, which works only if the input already has the focus.
    for (const char letter : {'M', 'i', 'n', 'e'})
        QTest::keyClick(&program.window(), letter);
    program.answer("Send");
    ASSERT_TRUE(program.shows("Mine")) << "he can write at once";
    EXPECT_TRUE(program.hides("Send")) << "and then goes on reading";
    // The thread opens with three answers. Loading the rest brings "Answer 4" and also "Mine",
    // which the panel already shows after sending, so the two must be recognized as one.
    program.answer("More replies");
    ASSERT_TRUE(program.shows("Answer 4"));
    EXPECT_EQ(program.words().count("Mine"), 1) << "the server sends it, too";
    EXPECT_EQ(server.comments.comments.last().replyToId, server.comments.comments[2].id);
}

TEST_F(CommentsTest, AreAnsweredByALongPressOnWhoeverIsNamed)
{
    const qint64 top = server.comments.add(mei, cat, "Top").id;
    // The inner add() runs first, as its id is an argument of the outer one. The thread is
    // therefore "Top", Ana's "Yes", and Mei's "Answer" to it, which is the one marked "to ana".
    const qint64 answer = server.comments.add(mei, cat, "Answer", server.comments.add(ana, cat, "Yes", top).id).id;
    CommunityProgram program(server, ana);
    open(program, target(), {{"wantedId", top}});
    ASSERT_TRUE(program.shows("to ana"));
    const auto hold = [&](const QQuickItem &place) {
        const QPoint centre = TestView::centreOf(place);
        QTest::mousePress(&program.window(), Qt::LeftButton, {}, centre);
        // Longer than Qt's usual 800 ms for a press and hold, so this doesn't count as a click.
        QTest::qWait(900);
        QTest::mouseRelease(&program.window(), Qt::LeftButton, {}, centre);
    };
    // Finds the first text that matches exactly. The word has to be on the screen, since the
    // result is dereferenced without a check.
    const auto textOf = [&](const QString &word) {
        const QList<QQuickItem *> texts = program.texts();
        return *std::ranges::find_if(texts, [&](const QQuickItem *text) { return text->property("text") == word; });
    };
    const auto answered = [&] { return draft(program).answered().value<Comment>().id; };
    for (const auto &[word, id] : {std::pair("mei", top), std::pair("to ana", answer)}) {
        // Clears the draft first, so the result of one round can't stand in for the next.
        draft(program).answerNobody();
        hold(*textOf(word));
        EXPECT_EQ(answered(), id) << word;
        EXPECT_FALSE(program.words().contains("Copy")) << "a menu is for the rest of a comment";
    }
    hold(*textOf("Top"));
    EXPECT_TRUE(program.shows("Copy"));
}

TEST_F(CommentsTest, LeaveItToTheReaderWhomHeAnswers)
{
    const qint64 top = server.comments.add(mei, cat, "Top").id;
    for (int number = 1; number <= 4; ++number)
        server.comments.add(mei, cat, "Answer " + QString::number(number), top);
    CommunityProgram program(server, ana);
    // The last comment is "Answer 4", which isn't among the three answers that load first. The
    // wish to answer it is still open when the reader picks another with "Reply".
    open(program, target(), {{"wantedId", top}, {"answeredId", server.comments.comments.last().id}});
    ASSERT_TRUE(program.shows("Answer 3"));
    program.answer("Reply");
    const auto answered = [&] { return draft(program).answered().value<Comment>().id; };
    const qint64 chosen = answered();
    // Rules out that nobody was chosen, as otherwise the comparison at the end could hold for two
    // zeros.
    EXPECT_NE(chosen, 0);
    program.answer("More replies");
    ASSERT_TRUE(program.shows("Answer 4")) << "for which the comments have opened";
    // Loading "Answer 4" would now allow the first wish to be met, but the reader's own choice has
    // to stand.
    EXPECT_EQ(answered(), chosen);
}

TEST_F(CommentsTest, TellBelowTheWorkWhoAnswersWhom)
{
    const qint64 top = server.comments.add(mei, cat, "Top").id;
    const qint64 answer = server.comments.add(ana, cat, "Yes", top).id;
    server.comments.add(mei, cat, "Really?", answer);
    CommunityProgram program(server, ana);
    TestArtwork::present = await(program.artworks().fetchArtwork(cat));
    program.show("TestArtwork { id: work } CommentSection { anchors.fill: parent; artwork: work.artwork }");
    // An answer to the top comment names only its author, while an answer to an answer also names
    // whom it's for.
    EXPECT_TRUE(program.shows("ana: Yes"));
    EXPECT_TRUE(program.shows("mei to ana: Really?"));
}

TEST_F(CommentsTest, CanBeAskedForAgainBelowAMake)
{
    for (int number = 1; number <= 25; ++number)
        server.comments.add(ana, cat, "Number " + QString::number(number));
    CommunityProgram program(server, ana);
    TestArtwork::present = await(program.artworks().fetchArtwork(cat));
    program.show("TestArtwork { id: work } CommentSection { width: 500; artwork: work.artwork; grows: true }");
    // The newest come first, three to begin with: 25, 24 and 23.
    ASSERT_TRUE(program.shows("Number 23"));
    EXPECT_FALSE(program.words().contains("Number 22"));
    // Makes the next page fail once. The press after it must ask for the same page again instead
    // of skipping five comments.
    server.disturb("/api/comment/list", {.code = 500});
    program.press("View more");
    EXPECT_EQ(program.toast(), "The server has a problem. Please try again later.");
    // Each press adds five: down to 18, 13, 8 and 3, and then the last two, down to 1. After that
    // the button must go.
    for (const char *last : {"Number 18", "Number 13", "Number 8", "Number 3", "Number 1"}) {
        program.press("View more");
        ASSERT_TRUE(program.shows(last));
    }
    EXPECT_TRUE(program.hides("View more"));
}

TEST_F(CommentsTest, MoveUpBelowTheWorkWhenOneIsDeleted)
{
    for (int number = 1; number <= 4; ++number)
        server.comments.add(ana, cat, "Number " + QString::number(number));
    CommunityProgram program(server, ana);
    TestArtwork::present = await(program.artworks().fetchArtwork(cat));
    program.show("TestArtwork { id: work } CommentSection { width: 500; artwork: work.artwork }");
    ASSERT_TRUE(program.shows("Number 2"));
    // The section shows 4, 3 and 2 at first. Index 2 is "Number 3", so deleting it leaves room for
    // "Number 1" to move up.
    await(program.shared<Comments>().remove({CommentTargetKind::artwork, cat}, server.comments.comments[2].id, 4));
    EXPECT_TRUE(program.shows("Number 1"));
}

TEST_F(CommentsTest, LoadMoreAndLeaveSingly)
{
    for (int number = 1; number <= 45; ++number)
        server.comments.add(ana, cat, "Number " + QString::number(number));
    CommunityProgram program(server, ana);
    const auto &comments = program.shared<Comments>();
    open(program, target());
    ASSERT_TRUE(program.shows("Number 45"));
    QTest::keyClick(&program.window(), Qt::Key_End);
    program.answer("More");
    program.answer("Delete");
    // Waits for the server first, as deleting goes on after the click; the panel's heading is
    // checked only then.
    ASSERT_TRUE(QTest::qWaitFor([&] { return server.comments.comments.size() == 44; }));
    EXPECT_TRUE(program.shows("Comments 44")) << "as the server counts them";
    EXPECT_EQ(comments.timesTold(), 0);
}

TEST_F(CommentsTest, SayWhatFailedWhenOneIsNotDeleted)
{
    const qint64 own = server.comments.add(ana, cat, "Hello").id;
    CommunityProgram program(server, ana);
    open(program, target());
    // Disturbs the path of this one comment, so the list loads but deleting fails. The toast has
    // to say both what failed and why.
    server.disturb(QString("/api/comment/%1").arg(own), {.code = 500});
    program.answer("More");
    program.answer("Delete");
    EXPECT_EQ(program.toast(), "The comment wasn't deleted. The server has a problem. Please try again later.");
}

TEST_F(CommentsTest, KeepWhatIsUnfinished)
{
    server.comments.add(mei, cat, "Hello");
    server.startUpData.features["commentRequireQualified"] = false;
    // Starts without a user, unlike the programs of most tests here, so "Send" has to ask for
    // signing in first.
    TestProgram program({800, 700}, server);
    const auto openPanel = [&] { program.shared<CommentPanels>().open(target(), 1); };
    CommentDraft &draft = *program.shared<CommentDrafts>().of(target());
    openPanel();
    ASSERT_TRUE(program.shows("Hello"));
    draft.setText("Unfinished");
    program.answer("Send");
    program.answer("Sign in");
    ASSERT_TRUE(program.hides("Hello")) << "else it would cover the page to sign in";
    EXPECT_TRUE(await(program.shared<AuthNotifier>().login(mei.username, mei.password)));
    // Returns from the page for signing in. The panel was closed for it, but the draft has kept
    // its text.
    program.shared<Router>().back(true);
    ASSERT_TRUE(program.shows("Hello")) << "the comments open again";
    EXPECT_EQ(draft.text(), "Unfinished");

    // The server's refusal is turned into words of its own, and the text stays so that nothing has
    // to be typed again.
    server.disturb("/api/comment", {.code = 60514});
    program.answer("Send");
    EXPECT_EQ(program.toast(), "This person doesn't take comments from you.");
    EXPECT_EQ(draft.text(), "Unfinished");
    await(program.shared<AuthNotifier>().logout());
    EXPECT_EQ(draft.text(), "") << "nobody posts another's words";
}

TEST_F(CommentsTest, AreLikedByWhoSignsInOnlyNow)
{
    server.comments.add(mei, cat, "Hello");
    server.startUpData.features["commentRequireQualified"] = false;
    TestProgram program({800, 700}, server);
    program.shared<CommentPanels>().open(target(), 1);
    program.answer("Like");
    signInWhenAsked(program, ana);
    // The like that was pressed before signing in is carried out afterwards, for the account that
    // signed in, without a second press.
    EXPECT_TRUE(QTest::qWaitFor([&] { return server.comments.comments.first().likes == QSet{ana.uuid()}; }));
}

TEST_F(CommentsTest, ArePostedOnceWhenAnAnswerIsLost)
{
    const qint64 question = server.comments.add(mei, cat, "Do you like it?").id;
    for (int number = 1; number <= 70; ++number) // more than come at once
        server.comments.add(mei, cat, "Answer " + QString::number(number), question);
    CommunityProgram program(server, ana);
    const CommentTarget artwork{CommentTargetKind::artwork, cat};
    // The last of the first three replies, so this is an answer within the thread and not the top
    // comment.
    const Comment answer = await(program.shared<Comments>().fetchReplies(artwork, question, 1, 3)).items.last();
    // Covers the three places a comment can have: on its own, as an answer to a top comment, and
    // as an answer to an answer.
    for (const Comment &answered : {Comment(), Comment{.id = question}, answer}) {
        server.comments.add(mei, cat, "Yes", answered.id); // which is no comment of Ana's
        if (answered.id > 0)
            draft(program).answer(answered);
        draft(program).setText("Yes");
        // Counted after Mei's "Yes" was added, so exactly one more may follow from the three
        // attempts to send.
        const auto count = server.comments.comments.size();
        // The first attempt never reaches the server, so nothing is stored. The second below is
        // stored, but the program doesn't learn of it.
        server.disturb("/api/comment", {.disconnects = true});
        draft(program).send(1);
        EXPECT_EQ(program.toast(), "The server can't be reached. Check your connection and try again.");
        server.disturb("/api/comment", {.losesAnswer = true});
        draft(program).send(1);
        EXPECT_EQ(program.toast(), "The server can't be reached. Check your connection and try again.");
        // Has to find the comment stored by the second attempt and report success instead of
        // posting it again. Mei's comment with the same text in the same place mustn't be mistaken
        // for it.
        draft(program).send(1);
        EXPECT_EQ(program.toast(), "Comment sent");
        EXPECT_EQ(server.comments.comments.size(), count + 1);
    }
}

TEST_F(CommentsTest, AreCorrectedWhenAnAnswerIsLost)
{
    CommunityProgram program(server, ana);
    const auto &comments = server.comments.comments;
    const auto send = [&](const QString &text) {
        draft(program).setText(text);
        draft(program).send(1);
        return program.toast();
    };
    server.disturb("/api/comment", {.losesAnswer = true});
    send("Lvoely");
    // The misspelt comment was stored although its answer was lost. Sending the corrected text at
    // once must change that comment, so the server still holds one.
    EXPECT_EQ(send("Lovely"), "Comment sent");
    ASSERT_EQ(comments.size(), 1);
    EXPECT_EQ(comments.first().fields["content"], "Lovely");

    server.disturb("/api/comment", {.losesAnswer = true});
    send("How many beads?");
    // Fetching the comments shows her that the question has arrived. What she writes next is then
    // a new comment: "Lovely", the question and "And how long?" make 3.
    await(program.shared<Comments>().fetchComments({CommentTargetKind::artwork, cat}, 1, 20));
    EXPECT_EQ(send("And how long?"), "Comment sent");
    EXPECT_EQ(comments.size(), 3) << "she has seen the question, and keeps it";

    server.disturb("/api/comment", {.losesAnswer = true});
    send("Great colours");
    draft(program).answer(Comment{.id = server.comments.add(mei, cat, "Is it a cat?").id});
    // "Great colours" is the fourth comment, Mei's question the fifth and this answer the sixth.
    // As it goes to somebody else, it mustn't overwrite the one whose answer was lost.
    EXPECT_EQ(send("Yes"), "Comment sent");
    EXPECT_EQ(comments.size(), 6) << "an answer to somebody corrects nothing";
}

TEST_F(CommentsTest, TellTheTruthAboutLikesWhoseAnswerIsLost)
{
    const qint64 top = server.comments.add(mei, cat, "Top").id;
    server.comments.add(mei, cat, "Answer", top);
    CommunityProgram program(server, ana);
    Comments &comments = program.shared<Comments>();
    const CommentTarget artwork{CommentTargetKind::artwork, cat};
    // Takes a top comment and a reply, as the program has to look in different lists to learn
    // whether the like arrived.
    for (const Comment &comment : {await(comments.fetchComments(artwork, 1, 20)).items.first(),
                                   await(comments.fetchReplies(artwork, top, 1, 3)).items.first()}) {
        server.disturb(QString("/api/comment/%1/like").arg(comment.id), {.losesAnswer = true});
        EXPECT_TRUE(await(comments.toggleLike(artwork, comment, comment.likeCount))) << "it arrived all the same";
    }
}

TEST_F(CommentsTest, ArePostedOnceWhateverTheClockOfThisComputerSays)
{
    // An earlier comment of Ana's own with the same text, just a minute old. She sees it in the
    // panel before she writes the new one.
    server.comments.add(ana, cat, "Nice").time = QDateTime::currentDateTimeUtc().addSecs(-60);
    CommunityProgram program(server, ana);
    open(program, target());
    ASSERT_TRUE(program.shows("Nice"));
    draft(program).setText("Nice");
    server.disturb("/api/comment", {.disconnects = true});
    draft(program).send(1);
    program.toast();
    // The first attempt didn't arrive, so this one must post. Taking the earlier "Nice" for the
    // lost one would leave the server with a single comment.
    draft(program).send(1);
    EXPECT_EQ(program.toast(), "Comment sent");
    ASSERT_EQ(server.comments.comments.size(), 2) << "the earlier one is not this one";

    draft(program).setText("Lovely");
    server.disturb("/api/comment", {.losesAnswer = true});
    draft(program).send(2);
    program.toast();
    // Dates the stored comment a day back, as if the clocks disagreed. It must still be recognized
    // as the one just sent, so comparing times with this computer's clock can't be what decides.
    server.comments.comments.last().time = QDateTime::currentDateTimeUtc().addDays(-1);
    draft(program).send(2);
    EXPECT_EQ(program.toast(), "Comment sent");
    EXPECT_EQ(server.comments.comments.size(), 3);
}

TEST_F(CommentsTest, NamePeopleByTheirPlacesInTheText)
{
    server.comments.add(ana, cat, "I was here");
    CommunityProgram program(server, mei);
    // The draft already ends in an "@" when the panel opens. Choosing a name has to use that sign
    // instead of adding a second.
    draft(program).setText("  Thanks @");
    open(program, target());
    EXPECT_TRUE(program.shows("Comments 1")) << "though nobody has told the panel";
    server.disturb("/api/comment/related-users", {.code = 500});
    program.answer("Mention somebody");
    EXPECT_TRUE(program.shows("The names couldn't be loaded"));
    program.answer("Try again");
    program.answer("ana");
    EXPECT_EQ(draft(program).text(), "  Thanks @ana ") << "with one @";
    program.answer("Send");
    ASSERT_TRUE(QTest::qWaitFor([&] { return server.comments.comments.size() == 2; }));
    EXPECT_EQ(posted()["content"], "Thanks @ana");
    // Places count in the text as it's sent, without the spaces in front: "Thanks " takes 0 to 6,
    // so "@ana" starts at 7 and ends before 11.
    const QJsonObject mention{{"user_uuid", ana.uuid()}, {"display_text", "@ana"}, {"start", 7}, {"end", 11}};
    EXPECT_EQ(posted()["mentions"], QJsonArray{mention});

    program.answer("Mention somebody");
    program.answer("ana");
    draft(program).removeMention(0);
    // No mention is left at index 0 by now, and the call has to do nothing.
    draft(program).removeMention(0); // pressed once more before the view knew
    EXPECT_EQ(draft(program).text(), "");

    UserSummary person;
    person.nickname = "ana";
    draft(program).setText("Nice!");
    // The two numbers are the ends of the selection, here the cursor behind the fifth character. A
    // space is put between "!" and the name.
    draft(program).mention(person, 5, 5);
    EXPECT_EQ(draft(program).text(), "Nice! @ana ");
    // Behind the wide Chinese exclamation mark no space is added in front of the name, only the
    // one after it.
    draft(program).setText("好看！");
    draft(program).mention(person, 3, 3);
    EXPECT_EQ(draft(program).text(), "好看！@ana ");
}

TEST_F(CommentsTest, HaveEmojiThatAreFoundAndRemembered)
{
    CommunityProgram program(server, mei);
    draft(program).setText("Nice ");
    open(program, target());
    program.answer("Emoji");
    program.answer("Animals and nature");
    program.answer("🐱");
    EXPECT_EQ(draft(program).text(), "Nice 🐱");
    program.answer("Food and drink");
    ASSERT_TRUE(program.offers("🍇"));
    // Makes sure that the cat is out of sight in this group, so finding it under "Used last"
    // proves that it was remembered.
    EXPECT_TRUE(program.controlsNamed("🐱").isEmpty());
    program.answer("Used last");
    EXPECT_TRUE(program.offers("🐱"));
}

TEST_F(CommentsTest, PutEmojiAndPeopleInPlaceOfWhatIsSelected)
{
    server.comments.add(ana, cat, "I was here");
    CommunityProgram program(server, mei);
    open(program, target());
    // Selects the character before the cursor. This works only while the input has the focus, so
    // it also checks that the focus returns after an emoji is chosen.
    const auto selectLast = [&] { QTest::keyClick(&program.window(), Qt::Key_Left, Qt::ShiftModifier); };
    program.write("What do you think?", "Nice x");
    selectLast();
    program.answer("Emoji");
    program.answer("Animals and nature");
    program.answer("🐱");
    EXPECT_EQ(draft(program).text(), "Nice 🐱");

    selectLast();
    // Typing in the search field takes the focus away, but the selection in the comment must last,
    // so the dog replaces the cat instead of following it.
    program.write("Search emoji", "dog face");
    program.answer("🐶");
    EXPECT_EQ(draft(program).text(), "Nice 🐶");

    selectLast();
    program.answer("Mention somebody");
    program.answer("ana");
    // Return sends the comment, which again needs the focus back in the input. The space after the
    // name is dropped on sending.
    QTest::keyClick(&program.window(), Qt::Key_Return);
    ASSERT_TRUE(QTest::qWaitFor([&] { return server.comments.comments.size() == 2; }));
    EXPECT_EQ(posted()["content"], "Nice @ana");
}

TEST_F(CommentsTest, SendAPictureAndLoseItOnlyWhenItCannotBeSent)
{
    CommunityProgram program(server, mei);
    const QString photo = program.profile().filePath("cat.png");
    QImage(40, 30, QImage::Format_RGB32).save(photo);
    program.shared<FileDialogs>().answerer = [=](const FileQuestion &) { return QStringList{photo}; };
    open(program, target());
    // Fails the first upload. The picture is then taken out of the draft, and the toast asks for
    // choosing it again.
    server.disturb("/api/upload", {.code = 500});
    program.answer("Add a picture");
    EXPECT_EQ(program.toast(), "The picture couldn't be uploaded. Please choose it again.");
    EXPECT_FALSE(program.words().contains("cat.png"));

    program.answer("Add a picture");
    ASSERT_TRUE(program.shows("Ready to send"));
    program.answer("Send");
    ASSERT_TRUE(QTest::qWaitFor([&] { return !server.comments.comments.isEmpty(); }));
    // A picture can be sent without words; the request then has no "content" at all instead of an
    // empty one.
    EXPECT_FALSE(posted().contains("content"));
    EXPECT_EQ(posted()["image_url"], server.address() + "/files/uploads/1");
    program.answer("Picture");
    EXPECT_TRUE(program.shows("Click the picture to see it alone and to switch the background."))
        << "it is seen as a whole";
}

TEST_F(CommentsTest, AreClosedToWhoeverIsNotQualified)
{
    server.startUpData.features["commentRequireQualified"] = true;
    // The fixture holds its accounts by const reference, hence the cast. It has to happen before
    // the program starts and signs in with this profile.
    const_cast<Account &>(ana).profile["is_qualified"] = 0;
    CommunityProgram program(server, ana);
    open(program, target());
    EXPECT_EQ(program.toast(), "Comments aren't open for you yet. Look around for a while first.");
    // The panel mustn't open behind the toast.
    EXPECT_TRUE(program.controlsInLayers().isEmpty());
}

TEST(CommentRecords, AreReadFromEveryFormOfThem)
{
    const auto read = [](const char *json) { return readRecord<Comment>(QJsonDocument::fromJson(json).object()); };
    // The name in "user" goes before the flat "nickname", while the flat avatar and id fill in
    // what "user" lacks.
    EXPECT_EQ(read(R"({"id":7,"nickname":"A","avatar":"a","user":{"nickname":"B"},"user_uuid":"x"})").author,
              (UserSummary{.uuid = "x", .nickname = "B", .avatar = "a"}));
    // Here "author" is a plain string and no record, so it's passed over, and the name comes from
    // "author_name". The id is also accepted in its other spelling.
    EXPECT_EQ(read(R"({"id":7,"author_name":"A","author":"none","userUuid":"x"})").author,
              (UserSummary{.uuid = "x", .nickname = "A"}));
}

#include "CommentsTest.moc"
