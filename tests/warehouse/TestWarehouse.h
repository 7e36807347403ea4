#pragma once

#include "beads/inventory/InventoryController.h"
#include "beads/stock/StockBooking.h"
#include "components/navigation/Router.h"
#include "core/settings/Preferences.h"
#include "support/Await.h"
#include "support/BeadItem.h"
#include "support/TestProgram.h"

#include <QAccessible>
#include <QTest>
#include <gtest/gtest.h>

/// The program with the page of the stock open, for somebody who knows it.
class TestWarehouse : public TestProgram {
public:
    /// Each code of the usual brand comes with its number of beads.
    explicit TestWarehouse(const QMap<QString, int> &beads = {}, QSize size = {1280, 800})
        : TestProgram(size)
    {
        shared<Preferences>().store("bead_onboarded_v1", true);
        open("/beads");
        EXPECT_TRUE(shows("A01"));
        for (const auto &[code, count] : beads.asKeyValueRange())
            book(code, count, "in");
    }

    BeadItem bead(const QString &code)
    {
        return await(shared<BeadStock>().read(beadItem, QString("mard"), code)).value_or(BeadItem());
    }
    int quantity(const QString &code) { return bead(code).quantity; }
    /// Whether the changes of every colour come to its beads.
    bool agreesWithLedger()
    {
        const auto countOthers = [](Connection &connection) {
            return connection.value(
                "SELECT COUNT(*) FROM bead_items WHERE quantity <>"
                " (SELECT IFNULL(SUM(change), 0) FROM bead_stock_logs WHERE bead_id = bead_items.id)");
        };
        return await(shared<BeadStock>().read(+countOthers)) == 0;
    }
    /// As another part of the program would do it.
    void book(const QString &code, int beads, const QString &type)
    {
        StockChange reason;
        reason.type = type;
        await(shared<BeadStock>().change(bookStock, QList{StockStep{*bead(code).id, StockStep::by, beads}}, reason));
    }

    void openEntry(const QVariantMap &values)
    {
        shared<Router>().pushView("Tessellane.Warehouse/StockEntryPage", values);
        ASSERT_TRUE(QTest::qWaitFor([&] { return hasPage(); }));
        picture(); // everything finds its place for it
    }
    bool hasPage() const { return shared<Router>().pages()->depth() > 0; }

    /// Also what the cells of the beads tell, which draw their words themselves.
    QStringList words() const
    {
        QStringList words = TestProgram::words();
        for (QQuickItem *control : controls()) {
            if (control->inherits("TouchButton") && control->property("bead").isValid()) {
                const auto bead = control->property("bead").value<BeadItem>();
                words << bead.code << QString::number(bead.quantity);
            }
        }
        return words;
    }
    bool shows(const QString &text) const
    {
        return QTest::qWaitFor([&] { return words().contains(text); });
    }
    bool hides(const QString &text) const
    {
        return QTest::qWaitFor([&] { return !words().contains(text); });
    }

    /// The figure that stands with a label.
    QString figure(const QString &label) const
    {
        const QStringList words = this->words();
        return words.value(words.indexOf(label) + 1);
    }
    bool counts(const QString &label, const QString &number) const
    {
        return QTest::qWaitFor([&] { return figure(label) == number; });
    }

    void type(const QString &text)
    {
        for (const QChar letter : text)
            QTest::keyClick(&window(), letter.toLatin1());
    }
    /// Replaces what stands in one of the text fields of this name.
    void write(const QString &name, const QString &text, int which = 0)
    {
        const QList<QQuickItem *> fields = fieldsIn(*window().contentItem(), name);
        ASSERT_GT(fields.size(), which) << name.toStdString();
        click(*fields[which]);
        QTest::keySequence(&window(), QKeySequence::SelectAll);
        QTest::keyClick(&window(), Qt::Key_Delete);
        type(text);
    }
    /// What stands in the text fields of this name.
    QStringList written(const QString &name) const
    {
        QStringList texts;
        for (const QQuickItem *field : fieldsIn(*window().contentItem(), name))
            texts << field->property("text").toString();
        return texts;
    }
    /// Goes on clicking as long as the page is there, as impatient people do.
    void hammer(const QString &name)
    {
        const QQuickItem &button = *control(name);
        const QPoint place = button.mapToScene({button.width() / 2, button.height() / 2}).toPoint();
        EXPECT_TRUE(QTest::qWaitFor([&] {
            if (hasPage())
                QTest::mouseClick(&window(), Qt::LeftButton, {}, place);
            return !hasPage();
        }));
    }

private:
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
