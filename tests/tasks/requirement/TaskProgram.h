/*
 * Gives the tests a running program that they can fill with bead tasks and stock. Both helpers
 * write through the shared stores and wait for the result, so the data is there when they return.
 */
#pragma once

#include "beads/stock/StockBooking.h"
#include "support/Await.h"
#include "support/BeadItem.h"
#include "support/TestProgram.h"
#include "tasks/records/BeadTask.h"
#include "tasks/records/BeadTasks.h"

#include <QTest>
#include <gtest/gtest.h>

/// The program with bead tasks in its library.
class TaskProgram : public TestProgram {
public:
    using TestProgram::TestProgram;

    /// A task that takes so many beads of each colour.
    void addTask(const QString &id, const QString &title, const QString &brand,
                 const QList<std::pair<PixelColor, int>> &beads)
    {
        BeadTaskSummary task;
        task.id = id;
        task.title = title;
        task.brandKey = brand;
        task.brandName = brand.toUpper();
        task.createdAt = task.updatedAt = QDateTime::currentDateTime();
        BeadTaskPattern pattern;
        int place = 0;
        for (const auto &[color, count] : beads) {
            // A colour whose code starts with # is laid on the board but stays out of the palette.
            if (!color.code.startsWith('#'))
                pattern.colors += color;
            // Beads fill rows of 50: 420 take eight rows and 20 places of a ninth, hence a height
            // of 9.
            for (int bead = 0; bead < count; ++bead, ++place)
                pattern.cells.set(place % 50, place / 50, color.code);
        }
        task.width = 50;
        task.height = place / 50 + 1;
        await(shared<BeadTasks>().change(addBeadTasks, QList{task}, pattern));
    }

    void stock(const QString &brand, const QString &code, int beads)
    {
        const BeadItem item{{}, brand, brand.toUpper(), code};
        await(shared<BeadStock>().change(addBeadItems, QList{item}));
        // The item is read back for its ID. StockStep::to sets the count itself, so 300 after 100
        // gives 300, not 400.
        const BeadItem stored = *await(shared<BeadStock>().read(beadItem, brand, code));
        await(shared<BeadStock>().change(bookStock, QList{StockStep{*stored.id, StockStep::to, beads}}, StockChange()));
    }
};
