/*
 * Gives the tests of page flows a running program that starts at a chosen address, with means to
 * type into it and to look at the pattern that the editor received. Keys go to the window and not
 * to a field, so the field needs the focus first, which typeName gets by clicking the placeholder.
 */
#pragma once

#include "components/navigation/Router.h"
#include "patterns/document/PatternDocument.h"
#include "support/TestProgram.h"

#include <QTest>
#include <gtest/gtest.h>

/// The program on the page of new canvases.
class CreationProgram : public TestProgram {
public:
    explicit CreationProgram(const QString &location = "/create-canvas")
        : TestProgram({720, 900})
    {
        open(location);
    }

    void type(const QString &text)
    {
        // Fit for Latin-1 letters; others would arrive as the key code 0.
        for (const QChar letter : text)
            QTest::keyClick(&window(), letter.toLatin1());
    }
    /// What the new pattern shall be called.
    void typeName(const QString &name)
    {
        for (const QQuickItem *text : texts()) {
            if (text->property("text") == "Give it a name, if you like")
                click(*text);
        }
        type(name);
    }

    bool isInEditor() const
    {
        // The stack of pages may have no top, hence the check for null below.
        const OpenPage *page = shared<Router>().pages()->top();
        return page && page->view == "Tessellane.Editor/EditorPage";
    }
    /// What the editor was opened with.
    PatternDocument opened() const
    {
        EXPECT_TRUE(isInEditor());
        return shared<Router>().pages()->top()->properties["document"].value<PatternDocument>();
    }
};
