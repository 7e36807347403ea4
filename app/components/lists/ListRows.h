#pragma once

#include <QAbstractListModel>
#include <QSet>
#include <functional>

/// Items with an id, for views. However they change, only the rows that differ are touched, so whoever shows them can
/// leave all others alone. The views find an item under the name modelData.
class ListRows : public QAbstractListModel {
    Q_OBJECT

public:
    /// What tells an item from all others, in every state of it. Those that have no id, or 0, go by their place.
    using IdOf = QString (*)(const QVariant &item);

    explicit ListRows(IdOf idOf, QObject *parent = nullptr);

    int rowCount(const QModelIndex &parent = {}) const override { return parent.isValid() ? 0 : int(m_rows.size()); }
    QVariant data(const QModelIndex &index, int role) const override;
    QHash<int, QByteArray> roleNames() const override { return {{itemRole, "modelData"}}; }

    const QVariant &at(qsizetype row) const { return m_rows[row].item; }
    const QString &idAt(qsizetype row) const { return m_rows[row].id; }
    bool isEmpty() const { return m_rows.isEmpty(); }

protected:
    QString idOf(const QVariant &item) const { return m_idOf(item); }
    static bool isMissing(const QString &id) { return id.isEmpty() || id == "0"; }
    /// A view may still speak of a row that is gone.
    bool hasRow(qsizetype row) const { return row >= 0 && row < m_rows.size(); }

    /// Makes these the items, in this order. One that comes twice counts once.
    void showAll(const QVariantList &items);
    /// Adds those that are not there yet.
    void append(const QVariantList &items);
    /// Tells whether that makes a difference.
    bool replace(qsizetype row, const QVariant &item);
    /// Returns the ids of those that are gone.
    QSet<QString> removeAll(const std::function<bool(const QVariant &)> &isUnwanted);

private:
    static constexpr int itemRole = Qt::UserRole;

    struct Row {
        QString id;
        QVariant item;
    };

    QList<Row> rowsOf(const QVariantList &items, QSet<QString> known) const;
    static int countGaps(const QList<Row> &rows, const QSet<QString> &others);
    void insert(qsizetype place, const QList<Row> &rows);
    QSet<QString> removeWhere(const std::function<bool(const Row &)> &isUnwanted);
    void sortLike(const QList<Row> &wanted);
    qsizetype find(const QString &id) const;

    IdOf m_idOf;
    QList<Row> m_rows;
};
