/*
 * Runs the program in a window for tests that need beads in stock, and gives them ways to work the
 * entry page and look up the result. The constructor waits for the inventory to load and then
 * books the starting beads, so tests can read and change them at once. Pages are worked through
 * the window, while quantities come straight from the database.
 */
#pragma once

#include "beads/inventory/InventoryController.h"
#include "beads/stock/BeadStock.h"
#include "beads/stock/StockBooking.h"
#include "components/navigation/Router.h"
#include "support/Await.h"
#include "support/TestProgram.h"

#include <QAccessible>
#include <QTest>
#include <gtest/gtest.h>

/// The program with beads of the usual brand.
class WarehouseProgram : public TestProgram {
public:
    /// Each code comes with its number of beads.
    explicit WarehouseProgram(const QMap<QString, int> &beads = {})
        : TestProgram({900, 900})
    {
        const auto &inventory = shared<InventoryController>();
        // Asking for the brand comes before the wait for its items, since the steps below need the
        // ids of stored beads.
        shared<InventoryController>().activeBrand();
        EXPECT_TRUE(QTest::qWaitFor([&] { return inventory.state().items.has_value(); }));
        QList<StockStep> steps;
        // Each code has to exist already: an unknown one gives an empty bead, which has no id to
        // read.
        for (const auto &[code, count] : beads.asKeyValueRange())
            steps += {*stored(code).id, StockStep::by, count};
        await(shared<BeadStock>().change(bookStock, steps, StockChange()));
    }

    BeadItem stored(const QString &code)
    {
        return await(shared<BeadStock>().read(beadItem, QString("mard"), code)).value_or(BeadItem());
    }
    int quantity(const QString &code) { return stored(code).quantity; }
    /// Whether the changes of every colour come to its beads.
    bool agreesWithLedger()
    {
        const auto countOthers = [](Connection &connection) {
            // A colour without any change sums up to NULL, and comparing with NULL would let it
            // slip through. As 0 it is counted whenever it has beads.
            return connection.value(
                "SELECT COUNT(*) FROM bead_items WHERE quantity <>"
                " (SELECT IFNULL(SUM(change), 0) FROM bead_stock_logs WHERE bead_id = bead_items.id)");
        };
        // The plus turns the lambda into a plain function pointer.
        return await(shared<BeadStock>().read(+countOthers)) == 0;
    }

    void openEntry(const QVariantMap &values)
    {
        shared<Router>().pushView("Tessellane.Warehouse/StockEntryPage", values);
        // A failure here leaves only this method, and the test goes on.
        ASSERT_TRUE(QTest::qWaitFor([&] { return hasPage(); }));
        picture(); // everything finds its place for it
    }
    bool hasPage() const { return shared<Router>().pages()->depth() > 0; }

    /// Goes on clicking as long as the page is there, as impatient people do.
    void hammer(const QString &name)
    {
        const QQuickItem &button = *control(name);
        // Taken before the first click, as the button goes away with the page.
        const QPoint place = button.mapToScene({button.width() / 2, button.height() / 2}).toPoint();
        EXPECT_TRUE(QTest::qWaitFor([&] {
            // Asked anew in each round, so that no click falls on what lies below the page.
            if (hasPage())
                QTest::mouseClick(&window(), Qt::LeftButton, {}, place);
            return !hasPage();
        }));
    }
    /// Replaces what stands in one of the text fields of this name.
    void write(const QString &name, const QString &text, int which = 0)
    {
        const QList<QQuickItem *> fields = fieldsIn(*window().contentItem(), name);
        ASSERT_GT(fields.size(), which) << name.toStdString();
        click(*fields[which]);
        QTest::keySequence(&window(), QKeySequence::SelectAll);
        QTest::keyClick(&window(), Qt::Key_Delete);
        // Only Latin-1 letters can be typed this way; others turn into a null character.
        for (const QChar letter : text)
            QTest::keyClick(&window(), letter.toLatin1());
    }

private:
    // Goes through the visible items depth first, so the fields come in the order of the item
    // tree, which is what the index in write() counts by. Fields are told apart by their
    // accessible name.
    static QList<QQuickItem *> fieldsIn(QQuickItem &view, const QString &name)
    {
        if (!view.isVisible())
            return {};
        if (view.inherits("QQuickTextInput"))
            return QAccessible::queryAccessibleInterface(&view)->text(QAccessible::Name) == name
                ? QList{&view}
                : QList<QQuickItem *>();
        QList<QQuickItem *> fields;
        for (QQuickItem *item : view.childItems())
            fields += fieldsIn(*item, name);
        return fields;
    }
};
