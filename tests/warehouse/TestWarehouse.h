#pragma once

#include "beads/inventory/InventoryController.h"
#include "beads/stock/BeadStock.h"
#include "beads/stock/StockBooking.h"
#include "core/settings/Preferences.h"
#include "support/Await.h"
#include "support/TestProgram.h"

#include <QTest>
#include <gtest/gtest.h>

/// The program with the page of the stock open, for somebody who knows it.
class TestWarehouse : public TestProgram {
public:
    explicit TestWarehouse(QSize size = {1280, 800}, const QString &language = "en", int themeMode = 0)
        : TestProgram(size, language, themeMode)
    {
        shared<Preferences>().store("bead_onboarded_v1", true);
        open("/beads");
        EXPECT_TRUE(shows("A01"));
    }

    BeadItem bead(const QString &code) const
    {
        for (const BeadItem &bead : *shared<InventoryController>().state().items) {
            if (bead.code == code)
                return bead;
        }
        qFatal("no bead %s", qPrintable(code));
    }

    /// As another part of the program would do it.
    void book(const QString &code, int beads, const QString &type)
    {
        StockChange reason;
        reason.type = type;
        await(shared<BeadStock>().change(bookStock, QList{StockStep{*bead(code).id, StockStep::by, beads}}, reason));
    }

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

    void type(const QString &text)
    {
        for (const QChar letter : text)
            QTest::keyClick(&window(), letter.toLatin1());
    }
};
