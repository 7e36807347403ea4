#pragma once

#include "api/session/AuthNotifier.h"
#include "support/TestProgram.h"
#include "sync/Computer.h"
#include "sync/status/SyncStatus.h"

#include <QGuiApplication>
#include <QTest>
#include <gtest/gtest.h>

/// The program of somebody who also has another computer.
class TwoComputers : public testing::Test {
protected:
    TwoComputers()
    {
        other.signIn(mei);
        other.run(); // which only learns that the cloud is new
        await(other.sync.includeWorks(true));
    }

    void signIn() { EXPECT_TRUE(await(program.shared<AuthNotifier>().login("mei", "secret"))); }
    /// The user comes back to the program, which then looks into the cloud.
    void comeBack()
    {
        emit qGuiApp->applicationStateChanged(Qt::ApplicationActive);
        QTest::qWait(50);
    }

    void draw(const QString &name, int x) { drawIn(program.shared<Database>(), name, x, "#00FF00"); }
    QString idOf(const QString &name) { return idIn(program.shared<Database>(), name); }
    QStringList namesHere()
    {
        QStringList names;
        for (const DocumentSummary &document : await(program.shared<Database>().run(documentSummaries)))
            names += document.name;
        names.sort();
        return names;
    }
    /// "Cat" is on both computers, and then changes on both.
    void disagreeAboutTheCat()
    {
        other.draw("Cat", 1);
        other.run();
        comeBack();
        sync("Your cloud has a pattern. Fetch it here");
        await(program.shared<CloudDocuments>().fetch(idOf("Cat")));
        draw("Cat", 3);
        other.draw("Cat", 5);
        other.run();
        comeBack();
        EXPECT_TRUE(program.shows("A pattern changed in two places. Choose a version"));
    }
    void sync(const QString &banner)
    {
        program.press(banner);
        program.answer("Sync now");
        EXPECT_EQ(program.toast(), "All synced");
    }

    TestProgram program{{1100, 760}};
    const Account &mei = program.server.accounts.add("mei", "secret");
    QTemporaryDir profile;
    Computer other{program.server, QDir(profile.path())};
};
