/*
 * Drives the running program for tests: it opens documents, turns cells into points of the window
 * and sends real mouse events there. The editor and its canvas are looked up in the tree of items
 * at each call, so nothing is kept that a change of page could make stale. Storing and loading
 * wait for the library to finish, so a test can go on in plain order.
 */
#include "TestEditor.h"

#include "canvas/tools/ToolBox.h"
#include "components/navigation/Router.h"
#include "components/texts/LanguageController.h"
#include "editor/document/NewDocument.h"
#include "store/database/Database.h"
#include "store/documents/DocumentLibrary.h"
#include "store/documents/DocumentList.h"
#include "support/Await.h"

#include <QTest>
#include <gtest/gtest.h>

// Looks at the direct children as objects first and then goes down the visible items, depth first.
// This also finds objects that are not items themselves, and returns null if there is none.
template <class Type> static Type *findIn(const QQuickItem *item)
{
    if (auto *found = item->findChild<Type *>({}, Qt::FindDirectChildrenOnly))
        return found;
    for (const QQuickItem *child : item->childItems()) {
        if (auto *found = findIn<Type>(child))
            return found;
    }
    return nullptr;
}

OpenDocument *TestEditor::findEditor() const { return findIn<OpenDocument>(window().contentItem()); }

OpenDocument &TestEditor::editor() const
{
    OpenDocument *editor = findEditor();
    // Ends the whole test program, so ask isOpen() first where an editor may be missing.
    if (!editor)
        qFatal("no editor is open");
    return *editor;
}

void TestEditor::openNew(QSize size, const QList<PixelColor> &colors)
{
    PatternDocument document = newDocument("Rose", size, colors, shared<LanguageController>());
    document.beadBrandKey = "mard";
    shared<Router>().pushView("Tessellane.Editor/EditorPage", {{"document", QVariant::fromValue(document)}});
    QTest::qWait(50); // until the canvas lies in its place
}

void TestEditor::openStored(const QString &id)
{
    open("/editor/doc/" + id);
    // Needs the page to be there at once, because editor() does not wait for it.
    EXPECT_TRUE(QTest::qWaitFor([&] { return editor().state() != OpenDocument::Loading; }));
    QTest::qWait(50);
}

QPoint TestEditor::placeOf(QPoint cell) const
{
    const auto *view = findIn<CanvasView>(window().contentItem());
    const double side = view->cellSide();
    // With an origin of (100, 50) and cells of 20, the cell (2, 3) gives (150, 120), before the
    // view is mapped to the window.
    return view->mapToScene(view->origin() + (QPointF(cell) + QPointF(0.5, 0.5)) * side).toPoint();
}

void TestEditor::draw(QPoint from, QPoint to)
{
    QTest::mousePress(&window(), Qt::LeftButton, {}, placeOf(from));
    QTest::mouseMove(&window(), placeOf(to));
    QTest::mouseRelease(&window(), Qt::LeftButton, {}, placeOf(to));
}

void TestEditor::dot(int x, int y)
{
    shared<ToolBox>().setColor(Qt::red);
    draw({x, y}, {x, y});
}

void TestEditor::store(PatternDocument document)
{
    if (!document.beadBrandKey) // else the user would be asked
        document.beadBrandKey = "mard";
    await(shared<DocumentLibrary>().save(document));
}

std::optional<PatternDocument> TestEditor::stored(const QString &id)
{
    return await(shared<DocumentLibrary>().load(id));
}

PatternDocument TestEditor::onlyStored()
{
    // A wrong number fails the test but does not stop it: an empty document is returned if there
    // is none, else the first.
    const QList<DocumentSummary> all = await(shared<Database>().run(documentSummaries));
    EXPECT_EQ(all.size(), 1);
    return all.isEmpty() ? PatternDocument() : stored(all.first().id).value_or(PatternDocument());
}
