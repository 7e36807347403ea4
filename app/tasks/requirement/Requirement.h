#pragma once

#include "core/record/Record.h"
#include "tasks/records/BeadTask.h"

#include <QHash>
#include <QSet>

/// How the stock stands to the beads of one colour that tasks still need.
ENUMERATION(RequirementStatus, enough, insufficient, notStocked, completed, notPaletteColor, unknownStock)
QString requirementStatusTextKey(RequirementStatus status);

/// A task that was asked about.
struct RequirementSource {
    Q_GADGET
    FIELD(QString, taskId)
    FIELD(QString, title)
    FIELD(QString, brandKey)
    FIELD(QString, brandName)

    bool operator==(const RequirementSource &) const = default;
};

/// What one task needs, by normalizeColorKey.
struct RequirementInput {
    struct Need {
        qint64 required = 0;
        qint64 done = 0;
        QString hex;
    };
    RequirementSource source;
    QHash<QString, Need> needs;
    QSet<QString> palette;
};

/// The beads of a brand, by normalizeColorKey. Empty for a brand that the user has never had.
using BrandStock = QHash<QString, qint64>;

/// The beads of one colour.
struct RequirementRow {
    Q_GADGET
    FIELD(QString, brandKey)
    FIELD(QString, code)
    FIELD(QString, hex)
    FIELD(qint64, required)
    FIELD(qint64, done)
    FIELD(qint64, remaining)
    /// Absent where nobody knows it.
    FIELD(std::optional<qint64>, stock)
    /// What the stock lacks. Absent where it cannot be told, as for a colour that no brand sells.
    FIELD(std::optional<qint64>, shortage)
    FIELD(RequirementStatus, status)
    /// Of every task that has the colour.
    QHash<QString, qint64> remainingByTask;

    bool operator==(const RequirementRow &) const = default;
};

struct RequirementBrand {
    Q_GADGET
    FIELD(QString, key)
    FIELD(QString, name)
    FIELD(bool, hasStock)
    FIELD(qint64, remaining)
    /// What is most urgent comes first.
    QList<RequirementRow> rows;
};

struct RequirementTotals {
    Q_GADGET
    FIELD(qint64, required)
    FIELD(qint64, done)
    FIELD(qint64, remaining)
    FIELD(qint64, shortage)
    /// Of the colours whose stock is known.
    FIELD(qint64, stock)
    FIELD(int, colors)
    FIELD(int, shortageColors)
    /// Colours that the stock lacks altogether.
    FIELD(int, missingColors)
    /// Colours of the brands that are still needed, and those of them that the stock covers.
    FIELD(int, neededColors)
    FIELD(int, coveredColors)
    /// The share of the needed beads that the stock covers.
    FIELD(double, coverage, 1)
    FIELD(bool, hasUnknownStock)
    FIELD(bool, hasFreeColors)
};

/// What some tasks still need, and whether the stock covers it.
struct Requirement {
    Q_GADGET
    FIELD(QList<RequirementSource>, sources)
    FIELD(QList<RequirementBrand>, brands)
    FIELD(RequirementTotals, totals)
};

/// A palette is only needed for lines whose code is a colour itself.
RequirementInput requirementInput(const BeadTaskSummary &task, const QList<BeadTaskColor> &lines,
                                  const QList<PixelColor> &palette = {});

/// The stocks come by the keys of their brands.
Requirement computeRequirement(const QList<RequirementInput> &inputs, const QHash<QString, BrandStock> &stocks);

/// Reads all that and computes it. Tasks that are gone need nothing.
Requirement loadRequirement(Connection &connection, const QStringList &taskIds);
