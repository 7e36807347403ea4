/*
 * Gives tests a running program with short ways to fill its library, read it back and answer a
 * question for a name. Storing and reading go through the shared document library and wait for the
 * result, so a test can use it on the next line. Actions are different: they go on after the call,
 * and the test has to wait for their outcome. Tests that sign in call waitForCloud() before they
 * store documents without content.
 */
#pragma once

#include "api/session/AuthNotifier.h"
#include "components/layers/Layers.h"
#include "components/navigation/Router.h"
#include "library/actions/LibraryActions.h"
#include "store/documents/DocumentList.h"
#include "store/folders/LibraryFolders.h"
#include "support/Await.h"
#include "support/TestProgram.h"
#include "sync/status/SyncStatus.h"

#include <QTest>
#include <gtest/gtest.h>

/// The program with a few things in its library.
class LibraryProgram : public TestProgram {
public:
    explicit LibraryProgram(QSize size = {900, 800})
        : TestProgram(size)
    {
    }

    LibraryActions &actions() const { return shared<LibraryActions>(); }

    /// Before the program has seen the cloud of a new user, documents without content count as those of another one.
    void waitForCloud() const
    {
        EXPECT_TRUE(QTest::qWaitFor([this] { return shared<SyncStatus>().isKnown(); }));
    }

    // Saves an empty pattern of 8 by 8 with one frame and one layer. Storing an id again puts this
    // empty pattern in place of the earlier one, which tests use to take fetched content away.
    void store(const QString &id, const QString &folder = {}, const QString &docType = "local")
    {
        PatternDocument document{.id = id, .name = id, .width = 8, .height = 8};
        document.frames = {{.id = id, .layers = {{.id = id}}}};
        // A fixed time in the past, so a test can tell whether an action has touched it.
        document.createdAt = document.updatedAt = QDateTime::fromMSecsSinceEpoch(1'700'000'000'000);
        document.category = folder;
        document.docType = docType;
        document.beadBrandKey = "mard"; // the user's, or he would be asked
        await(shared<DocumentLibrary>().save(document));
    }
    QString addFolder(const QString &name, const QString &parentId = {})
    {
        // The two colons are needed: inside the class the plain name would mean this method.
        return await(shared<DocumentLibrary>().change(::addFolder, parentId, name));
    }
    PatternDocument stored(const QString &id)
    {
        // A document that isn't there comes back as a default one, with an empty name and no
        // frames, so look at documentCount() to tell whether it exists.
        return await(shared<DocumentLibrary>().load(id)).value_or(PatternDocument());
    }
    FolderIndex folders() { return await(shared<DocumentLibrary>().folderIndex()); }
    qsizetype documentCount() { return await(shared<DocumentLibrary>().summaries()).size(); }

    /// Answers a question for a name.
    void write(const QString &name)
    {
        // Typing before the field has the focus would lose letters, so this waits until a text
        // input is focused and a layer is open.
        const auto isAsked = [&] {
            const QQuickItem *focused = window().activeFocusItem();
            return focused && focused->inherits("QQuickTextInput") && !controlsInLayers().isEmpty();
        };
        // A failure here ends only this method; the test that called it goes on.
        ASSERT_TRUE(QTest::qWaitFor(isAsked));
        // Clears what the field already holds, such as the old name when renaming.
        QTest::keySequence(&window(), QKeySequence::SelectAll);
        QTest::keyClick(&window(), Qt::Key_Delete);
        // Only Latin-1 letters can be typed this way, as toLatin1() gives 0 for others.
        for (const QChar letter : name)
            QTest::keyClick(&window(), letter.toLatin1());
        QTest::keyClick(&window(), Qt::Key_Return);
    }
};
