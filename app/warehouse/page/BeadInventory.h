#pragma once

#include "components/pages/PageObject.h"
#include "warehouse/grid/BeadGridCells.h"

/// What the shopping list comes to.
struct RestockSummary {
    Q_GADGET
    FIELD(int, colors)
    FIELD(qint64, packs)
    FIELD(qint64, beads)

    bool operator==(const RestockSummary &) const = default;
};

/// The user's beads of the active brand and set: those that he looks for, and what all of them come to.
class BeadInventory : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(QString search MEMBER m_search NOTIFY wished)
    /// Only this one, unless empty.
    Q_PROPERTY(QString series MEMBER m_series NOTIFY wished)
    Q_PROPERTY(bool onlyOwned READ onlyOwned NOTIFY wished)
    /// With so many beads or fewer, a colour counts as one to buy.
    Q_PROPERTY(int restockThreshold READ restockThreshold WRITE setRestockThreshold NOTIFY wished)

    Q_PROPERTY(Content content READ content NOTIFY changed)
    /// The key of the text that tells why there are no beads.
    Q_PROPERTY(QString failure READ failure NOTIFY changed)
    Q_PROPERTY(BeadGridCells *cells READ cells CONSTANT)

    /// The key of the text that names the active brand and set.
    Q_PROPERTY(QString brandTextKey READ brandTextKey NOTIFY changed)
    Q_PROPERTY(QStringList allSeries MEMBER m_allSeries NOTIFY changed)
    /// What the letters of some series mean, each a BeadFinish. None for beads without such series.
    Q_PROPERTY(QVariantList finishes READ finishes NOTIFY changed)
    Q_PROPERTY(int ownedCount READ ownedCount NOTIFY changed)
    Q_PROPERTY(int restockCount READ restockCount NOTIFY changed)
    Q_PROPERTY(qint64 consumed READ consumed NOTIFY changed)
    Q_PROPERTY(RestockSummary restock MEMBER m_restock NOTIFY changed)

public:
    enum Content { Loading, Failed, NoColors, NothingFound, Beads };
    Q_ENUM(Content)

    using PageObject::PageObject;

    void classBegin() override;

    bool onlyOwned() const { return m_onlyOwned; }
    int restockThreshold() const { return m_restockThreshold; }
    void setRestockThreshold(int beads);
    Content content() const;
    QString failure() const;
    BeadGridCells *cells() { return &m_cells; }
    QString brandTextKey() const;
    QVariantList finishes() const;
    int ownedCount() const;
    int restockCount() const;
    qint64 consumed() const;

    /// Shows all series, of all colours or of those that the user has.
    Q_INVOKABLE void showOnlyOwned(bool onlyOwned);
    /// Lets the user choose another brand or set.
    Q_INVOKABLE void chooseBrand();
    /// Once in the life of a profile, whoever has no beads here is asked for them.
    Q_INVOKABLE void greet();

signals:
    void wished();
    void changed();
    void beadsAskedFor();

private:
    void takeBeads();
    void filter();
    [[nodiscard]] QCoro::Task<> askForBeads();
    [[nodiscard]] QCoro::Task<> load();
    [[nodiscard]] QCoro::Task<> loadMovements();
    [[nodiscard]] QCoro::Task<> loadRestock();
    [[nodiscard]] QCoro::Task<> switchBrand();

    QString m_search;
    QString m_series;
    bool m_onlyOwned = false;
    int m_restockThreshold = 0;

    /// Of the active brand and set.
    QList<BeadItem> m_beads;
    QStringList m_allSeries;
    BeadGridCells m_cells;
    /// How many beads were used, by the ids of all that ever came in or went out.
    QHash<qint64, qint64> m_consumed;
    RestockSummary m_restock;
    PageAction m_switching{this};
};
