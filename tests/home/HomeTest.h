/*
 * Gives the home tests a TestProgram that can also click plain texts and fill the library with
 * small patterns of a chosen age.
 */
#pragma once

#include "components/navigation/Router.h"
#include "components/texts/LanguageController.h"
#include "editor/document/NewDocument.h"
#include "store/documents/DocumentLibrary.h"
#include "support/Await.h"
#include "support/TestProgram.h"

#include <QTest>
#include <gtest/gtest.h>

/// The program on its home page.
class HomeProgram : public TestProgram {
public:
    using TestProgram::TestProgram;

    // Clicks the first item whose text matches exactly. If there is none, the test is marked as
    // failed but runs on.
    void clickText(const QString &text)
    {
        for (const QQuickItem *item : texts()) {
            if (item->property("text") == text)
                return click(*item);
        }
        ADD_FAILURE() << "nowhere stands " << text.toStdString();
    }

    // The name becomes the id, so storing a name again replaces that pattern. Returns once the
    // save is done; updatedAt lies minutesAgo in the past.
    void store(const QString &name, int minutesAgo = 0, const QString &docType = "local")
    {
        PatternDocument document = newDocument(name, {9, 8}, {}, shared<LanguageController>());
        document.id = name;
        document.docType = docType;
        document.updatedAt = QDateTime::currentDateTimeUtc().addSecs(-60 * minutesAgo);
        await(shared<DocumentLibrary>().save(document));
    }
};
