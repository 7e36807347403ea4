/*
 * Lets tests use the account pages the way a person does: fields are found by their label, texts
 * arrive as key events in the window, and results are read back from the properties of the fields.
 * The tests build on one program, which brings its own server.
 */
#pragma once

#include "components/navigation/Router.h"
#include "support/TestProgram.h"

#include <QTest>
#include <gtest/gtest.h>

/// The program with an account "meimei" on its server, and somebody who uses the forms.
class AccountTest : public testing::Test {
protected:
    /// Agrees to the terms that the page asks about first.
    void open(const QString &location)
    {
        program.open(location);
        press("Agree");
    }

    void press(const QString &name) { program.press(name); }

    QQuickItem *field(const QString &label) const { return field(program.window().contentItem(), label); }
    // A missing field ends only this method, with a failure; the calling test goes on. The text
    // has to be Latin-1, since each letter is sent as such a key.
    void type(const QString &label, const QString &text)
    {
        QQuickItem *wanted = field(label);
        ASSERT_TRUE(wanted) << label.toStdString();
        wanted->forceActiveFocus();
        // Selects and removes the old content first, so the text replaces it, and an empty text
        // just clears the field.
        QTest::keyClick(&program.window(), Qt::Key_A, Qt::ControlModifier);
        QTest::keyClick(&program.window(), Qt::Key_Backspace);
        for (const QChar letter : text)
            QTest::keyClick(&program.window(), letter.toLatin1());
    }
    // The field must be on the screen, as the pointer is used unchecked here and in fault().
    QString typed(const QString &label) const { return field(label)->property("text").toString(); }
    QString fault(const QString &label) const { return field(label)->property("errorText").toString(); }

    bool shows(const QString &text) const { return program.shows(text); }
    bool comesTo(const QString &location) const { return program.comesTo(location); }

    TestProgram program{{1280, 900}};
    // Refers into the server of program, which therefore has to be declared first.
    Account &account = program.server.accounts.add("meimei", "secret1");

private:
    // Searches depth first and skips a hidden item with all its children, so nullptr also means
    // that the field exists but can't be seen.
    static QQuickItem *field(QQuickItem *item, const QString &label)
    {
        if (!item->isVisible())
            return nullptr;
        if (item->inherits("QQuickTextField") && item->property("label") == label)
            return item;
        for (QQuickItem *child : item->childItems()) {
            if (QQuickItem *found = field(child, label))
                return found;
        }
        return nullptr;
    }
};
