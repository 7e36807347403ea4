// Opens a location of the program and keeps a picture of the window:
//   snapshot /artworks/42 picture.png --size 900x700 --dark --language de

#include "components/toolkit/Toolkit.h"
#include "conversion/ConvertedDocument.h"
#include "conversion/PictureConversion.h"
#include "core/files/SafeFile.h"
#include "shell/start/Application.h"
#include "shell/start/ProgramWindow.h"
#include "standin/StandInServer.h"

#include <QCommandLineParser>
#include <QElapsedTimer>
#include <QQuickWindow>
#include <QTemporaryDir>

static void letRun(int milliseconds)
{
    QElapsedTimer passed;
    passed.start();
    while (!passed.hasExpired(milliseconds))
        QCoreApplication::processEvents(QEventLoop::AllEvents | QEventLoop::WaitForMoreEvents, 20);
}

/// Puts a picture into the library as a pattern of beads; its address is /editor/doc/pattern.
static QCoro::Task<PatternDocument> keepPattern(Application &application, QString pictureFile, QString sides)
{
    try {
        // A file that cannot be read goes on as empty data. The strings are parameters by value,
        // so they stay alive in the coroutine while it waits; the application is a reference and
        // has to outlive it, which main ensures by waiting for the result.
        PictureConversion conversion(co_await openPicture(readFile(pictureFile).value_or("")));
        const auto result = co_await conversion.convert(
            {}, application.colorSystems.systemPalette("mard", 221),
            {.width = sides.section('x', 0, 0).toInt(), .height = sides.section('x', 1).toInt()});
        PatternDocument document =
            documentFromConvertResult(result->art, {QFileInfo(pictureFile).baseName(), "1", "1"});
        document.id = "pattern";
        // Has to name the same brand as the palette used for the conversion, since the codes of
        // the cells come from there.
        document.beadBrandKey = "mard";
        co_await application.documents.save(document);
        co_return document;
    } catch (const std::exception &error) {
        // Ends the program, which is why this branch needs no co_return.
        qFatal("no pattern: %s", error.what());
    }
}

int main(int argc, char **argv)
{
    // Has to come before the Toolkit, because Qt chooses its platform when the application object
    // is made. A platform set by the caller is kept.
    if (qEnvironmentVariableIsEmpty("DISPLAY") && qEnvironmentVariableIsEmpty("QT_QPA_PLATFORM"))
        qputenv("QT_QPA_PLATFORM", "offscreen");
    const Toolkit toolkit(argc, argv);

    QCommandLineParser options;
    options.addPositionalArgument("location", "for example /home");
    options.addPositionalArgument("picture", "the PNG file to write");
    options.addOption({"size", "of the window's content", "WIDTHxHEIGHT", "1280x720"});
    options.addOption({"dark", "use the dark theme"});
    options.addOption({"language", "by its code", "code", "zh"});
    options.addOption(
        {"profile", "a folder with a user's data, instead of an empty one; chosen options are stored there", "folder"});
    options.addOption({"signed-in", "as a user of the stand-in server, with an empty profile"});
    options.addOption(
        {"pattern", "a picture to keep as a pattern, shown at /editor/doc/pattern and /export/…", "file"});
    options.addOption({"beads", "the size of that pattern", "WIDTHxHEIGHT", "64x64"});
    options.addHelpOption();
    options.process(toolkit);
    // showHelp ends the program, so below this point the first argument is the location and the
    // last one the picture.
    if (options.positionalArguments().size() != 2)
        options.showHelp(1);

    const QTemporaryDir emptyProfile;
    StandInServer server;
    const Account &user = server.accounts.add("guild", "guild123");
    server.artworks.addSamples(user);
    server.palettes.addSamples(user);
    QList<qint64> works;
    for (const auto &work : std::as_const(server.artworks.works))
        works += work.id();
    server.albums.add(user, "Animals", works);
    server.collections.add(user, "Weekend", works); // at /collections/701
    server.topics.addSamples(user);
    // With a given profile the server is not connected to it, and --signed-in has no effect.
    if (!options.isSet("profile"))
        server.leadHere(QDir(emptyProfile.path()), options.isSet("signed-in") ? &user : nullptr);
    Application application(QDir(options.isSet("profile") ? options.value("profile") : emptyProfile.path()));
    if (options.isSet("dark"))
        application.theme.setThemeMode(1);
    // A new profile always gets a language, zh unless another is given, so the picture does not
    // depend on the computer. A given profile keeps its own unless the option is set.
    if (options.isSet("language") || !options.isSet("profile"))
        application.preferences.store("app_language", options.value("language"));

    const ProgramWindow program(application);
    const QStringList size = options.value("size").split('x');
    program.window().resize(size.value(0).toInt(), size.value(1).toInt());
    application.startUp.start();
    letRun(1000);
    PatternDocument pattern;
    if (options.isSet("pattern"))
        pattern = QCoro::waitFor(keepPattern(application, options.value("pattern"), options.value("beads")));
    const QString location = options.positionalArguments().first();
    // The export page gets the pattern itself instead of an address to load it from. For
    // /export/a/b the group is a/b, everything after the second slash. Without --pattern, an empty
    // document is passed.
    if (location.startsWith("/export/"))
        application.router.push("export", {{"group", location.section('/', 2)}}, QVariant::fromValue(pattern));
    else
        application.router.goTo(location);
    letRun(1000);
    QEvent pointerLeaves(QEvent::Leave); // or a button may look hovered
    QCoreApplication::sendEvent(&program.window(), &pointerLeaves);
    letRun(500);
    return program.window().grabWindow().save(options.positionalArguments().last()) ? 0 : 1;
}
