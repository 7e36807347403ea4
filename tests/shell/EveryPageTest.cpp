#include "support/TestProgram.h"

#include "editor/document/NewDocument.h"
#include "shell/routes/RouteTable.h"
#include "support/Await.h"

#include <QTest>
#include <gtest/gtest.h>

namespace {

constexpr QSize wide(1280, 720);
constexpr QSize narrow(360, 640);

/// A location of every route, with 1 for every value.
QStringList everyLocation()
{
    QStringList locations;
    for (const Route &route : sectionRoutes() + pageRoutes())
        locations << QString(route.path).replace(QRegularExpression(":\\w+"), "1");
    return locations;
}

bool isCut(const QQuickItem &text)
{
    return text.property("truncated").toBool() || text.property("contentWidth").toReal() > text.width() + 1
        || text.property("contentHeight").toReal() > text.height() + 1;
}

/// With what the locations need.
class SignedInProgram : public TestProgram {
public:
    explicit SignedInProgram(QSize size, const QString &language = "en", int themeMode = 0)
        : TestProgram(size, language, themeMode)
    {
        signIn();
        PatternDocument document =
            newDocument("Rose", {8, 8}, {{"R1", "#FF0000"}, {"G2", "#00FF00"}}, application.language);
        document.id = "1";
        await(application.documents.save(document));
    }

    /// Waits until there is something to do.
    void open(const QString &location)
    {
        TestProgram::open(location);
        EXPECT_TRUE(QTest::qWaitFor([this] { return !controls().isEmpty(); })) << "no way on from here";
    }
};

/// Presses a control of a page, and then, one by one, each control of the dialog or menu that this opens.
void pressAll(SignedInProgram &program, const QString &location, qsizetype index)
{
    qsizetype inLayers = 0;
    for (qsizetype next = 0; next <= inLayers; ++next) {
        program.open(location);
        const auto controls = program.controls();
        if (index >= controls.size())
            return;
        program.press(*controls[index]);
        const auto above = program.controlsInLayers();
        inLayers = above.size();
        if (next < inLayers)
            program.press(*above[next]);
        program.closeLayers();
    }
}

} // namespace

// Warnings fail every test, so this finds any script error of a view.
TEST(EveryPage, OpensAndSurvivesEachOfItsControls)
{
    for (const QSize size : {wide, narrow}) {
        for (const int themeMode : {0, 1}) {
            SignedInProgram program(size, "en", themeMode);
            for (const QString &location : everyLocation()) {
                SCOPED_TRACE(location.toStdString());
                program.open(location);
                const qsizetype controls = program.controls().size();
                for (qsizetype index = 0; index < controls; ++index)
                    pressAll(program, location, index);
            }
        }
    }
}

TEST(EveryPage, ShowsItsTextsWhole)
{
    for (const QString language : {"zh", "en"}) {
        for (const QSize size : {wide, narrow}) {
            SignedInProgram program(size, language);
            for (const QString &location : everyLocation()) {
                program.open(location);
                for (const QQuickItem *text : program.texts())
                    EXPECT_FALSE(isCut(*text))
                        << location.toStdString() << " cuts " << text->property("text").toString().toStdString();
            }
        }
    }
}

TEST(EveryPage, LooksAfterASwitchAsIfItHadStartedThatWay)
{
    for (const QString location : {"/home", "/projects", "/about"}) {
        SCOPED_TRACE(location.toStdString());
        TestProgram fresh(narrow, "zh", 1);
        fresh.open(location);

        TestProgram switched(wide, "en", 0);
        switched.open(location);
        switched.application.language.switchLanguage("zh");
        switched.application.theme.setThemeMode(1);
        switched.window().resize(narrow);

        EXPECT_TRUE(QTest::qWaitFor([&] { return switched.picture() == fresh.picture(); }));
        EXPECT_EQ(switched.words(), fresh.words());
    }
}
