#pragma once

#include "canvas/colors/ColorMeanings.h"
#include "core/sharing/UsesSharedObjects.h"
#include "editor/colors/ColorCounter.h"

#include <QAbstractListModel>
#include <QColor>

/// The colours that the editor offers for a drawing: its palette and then the others of the active brand, after the
/// filter and the search. Each view that shows them has its own.
class OfferedColors : public QAbstractListModel, public UsesSharedObjects {
    Q_OBJECT
    Q_INTERFACES(QQmlParserStatus)
    QML_ELEMENT

    Q_PROPERTY(Drawing *drawing MEMBER m_drawing REQUIRED)
    /// Leaves only colours with this in their code.
    Q_PROPERTY(QString query READ query WRITE setQuery NOTIFY changed)

    /// How many there are before the search.
    Q_PROPERTY(int total READ total NOTIFY changed)
    /// There are no colours at all, with whatever filter.
    Q_PROPERTY(bool isPaletteEmpty READ isPaletteEmpty NOTIFY changed)
    /// Whether colours of the user's own can join. Into the palette of a brand they would not fit: it would keep to
    /// itself then, without the other colours of the brand.
    Q_PROPERTY(bool takesOwnColors READ takesOwnColors NOTIFY changed)
    /// The filter has to wait for the user's stock.
    Q_PROPERTY(bool isLoading READ isLoading NOTIFY changed)

    /// The colours that the user marked. They stay so while the filter or the search hides them.
    Q_PROPERTY(int selectedCount READ selectedCount NOTIFY changed)
    /// Whether all are selected that the filter shows.
    Q_PROPERTY(bool isAllSelected READ isAllSelected NOTIFY changed)

public:
    using QAbstractListModel::QAbstractListModel;

    void componentComplete() override;

    int rowCount(const QModelIndex &parent = {}) const override { return parent.isValid() ? 0 : int(m_shown.size()); }
    QVariant data(const QModelIndex &index, int role) const override;
    QHash<int, QByteArray> roleNames() const override;

    QString query() const { return m_query; }
    void setQuery(const QString &query);

    int total() const { return int(m_listed.size()); }
    bool isPaletteEmpty() const { return m_isPaletteEmpty; }
    bool takesOwnColors() const;
    bool isLoading() const;

    /// The place of the colour that a paint such as Tools.paint stands for, or -1.
    Q_INVOKABLE int rowOf(const QVariantMap &paint) const;
    /// The colour with the code that is searched for, "a1" for A01, too, or else the only one found. -1 for several.
    Q_INVOKABLE int foundRow() const;
    /// Makes sure that the document has the colour, as far as there is room, and returns it as a paint.
    Q_INVOKABLE QVariantMap take(int row);
    /// Adds a {code, color} that the user made, and returns it as a paint.
    Q_INVOKABLE QVariantMap addOwn(const QVariantMap &entry);
    /// Moves a colour of the document before another one.
    Q_INVOKABLE void move(int from, int to);

    int selectedCount() const { return int(m_selected.size()); }
    bool isAllSelected() const;
    Q_INVOKABLE void toggle(int row);
    /// Selects all that the filter shows, or none of them when they are selected already.
    Q_INVOKABLE void toggleAll();
    Q_INVOKABLE void selectNone();
    Q_INVOKABLE void moveSelectedToTop();

signals:
    void changed();

private:
    struct Row {
        PixelColor entry;
        QRgb color = 0;
        int usage = 0;
        bool isSelected = false;

        bool operator==(const Row &) const = default;
    };
    enum Role { CodeRole = Qt::UserRole, ColorRole, UsageRole, ShortUsageRole, SelectedRole };

    void refresh();
    void changePalette(const QList<PixelColor> &colors);
    void reorder(const QList<PixelColor> &colors);
    ColorMeanings meanings() const;
    QList<Row> filtered(const QList<PixelColor> &palette) const;
    /// Keeps the rows that stay, and with them the place to which the user scrolled.
    void show(const QList<Row> &rows);

    QPointer<Drawing> m_drawing;
    ColorCounter *m_counter = nullptr;
    QString m_query;
    bool m_isPaletteEmpty = true;
    QList<PixelColor> m_documentColors;
    /// In the order in which they are offered.
    QList<PixelColor> m_palette;
    /// After the filter, and after the search.
    QList<Row> m_listed;
    QList<Row> m_shown;
    QSet<QString> m_selected;
};
