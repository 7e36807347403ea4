// Starts the program several times, as for somebody who has agreed to its terms before.

#include "Measure.h"
#include "core/settings/Preferences.h"

#include <QProcess>
#include <QTemporaryDir>
#include <QThread>

static QProcessEnvironment surroundings(const QString &profile)
{
    QProcessEnvironment all = QProcessEnvironment::systemEnvironment();
    all.remove("QSG_RENDER_LOOP"); // for users another thread draws
    // Without a graphics card, drawing takes a compiler: 0.1 s and 110 MB that say nothing about the program.
    all.insert("QSG_RHI_BACKEND", "null");
    all.insert("QT_XCB_GL_INTEGRATION", "none");
    for (const char *folder : {"XDG_DATA_HOME", "XDG_CONFIG_HOME", "XDG_CACHE_HOME"})
        all.insert(folder, profile);
    return all;
}

void measureStart()
{
    const QTemporaryDir profile;
    QDir(profile.path()).mkdir("Tessellane Guild");
    Preferences(profile.filePath("Tessellane Guild/preferences.ini")).store("privacy_consent_accepted_v1", true);

    QList<double> times;
    QList<double> memories;
    for (int run = 0; run < 6; ++run) {
        QProcess program;
        program.setProcessEnvironment(surroundings(profile.path()));
        program.setReadChannel(QProcess::StandardError);
        // The clock of the log would not do: it starts with the first message, when half of the work is done.
        times += elapsedMilliseconds([&] {
            program.start(PROGRAM, {});
            while (!program.readLine().contains("The first frame is drawn")) {
                if (!program.canReadLine() && !program.waitForReadyRead())
                    qFatal("the program ended before its first frame");
            }
        });
        QThread::sleep(3); // until the home page has settled
        memories += megabytes("VmRSS", QString::number(program.processId()));
        program.terminate();
        program.waitForFinished();
    }
    printTitle("program");
    print("start to first frame", part(times.sliced(1), 0.5), "ms", 300); // the first one warms the disk's cache
    print("memory on the home page", part(memories.sliced(1), 0.5), "MB", 130);
}
