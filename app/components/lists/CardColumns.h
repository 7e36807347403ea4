#pragma once

#include "components/lists/PagedList.h"

#include <QPointer>
#include <QQuickItem>
#include <optional>
#include <vector>

/// Shows the items of a list as cards in one or more columns. Only the cards near the visible part exist, and whatever
/// changes elsewhere, the reader goes on seeing the same ones. Asks for the next page when the end is near.
class CardColumns : public QQuickItem {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(PagedList *list READ list WRITE setList REQUIRED)
    /// Makes a card, which gets its item as modelData and, if it wants, its index. Its width is given, its height its
    /// own.
    Q_PROPERTY(QQmlComponent *delegate MEMBER m_delegate REQUIRED)
    Q_PROPERTY(int columns MEMBER m_columnCount NOTIFY columnsChanged)
    Q_PROPERTY(qreal gap MEMBER m_gap NOTIFY columnsChanged)
    /// Puts each card where there is most room, instead of in line with its neighbours.
    Q_PROPERTY(bool masonry MEMBER m_isMasonry NOTIFY columnsChanged)

    /// The part that can be seen.
    Q_PROPERTY(qreal visibleTop MEMBER m_visibleTop NOTIFY scrolled)
    Q_PROPERTY(qreal visibleHeight MEMBER m_visibleHeight NOTIFY scrolled)
    /// While the view moves, nobody but the reader may change its position.
    Q_PROPERTY(bool moving READ isMoving WRITE setMoving NOTIFY scrolled)

public:
    explicit CardColumns(QQuickItem *parent = nullptr);

    PagedList *list() const { return m_list; }
    void setList(PagedList *list);
    bool isMoving() const { return m_isMoving; }
    void setMoving(bool isMoving);
    /// None while it is far out of sight.
    Q_INVOKABLE QQuickItem *cardAt(int row) const;
    /// Where the card lies or will lie, as far as that is known before it is built.
    Q_INVOKABLE qreal topOf(int row);

signals:
    void columnsChanged();
    void scrolled();
    /// What the reader looks at lies that much lower now.
    void shifted(qreal distance);

protected:
    void componentComplete() override;
    void geometryChange(const QRectF &now, const QRectF &before) override;
    void itemChange(ItemChange change, const ItemChangeData &data) override;
    void keyPressEvent(QKeyEvent *event) override;
    void updatePolish() override;

private:
    struct Place {
        int column = 0;
        double top = 0;
        /// None while the card has never been built.
        std::optional<double> height;
        /// Where the reader last saw the card.
        std::optional<double> seenTop;
        QQuickItem *card = nullptr;
    };

    void insertPlaces(int first, int last);
    void removePlaces(int first, int last);
    void movePlace(int from, int to);
    void replaceAllPlaces();
    void refillPlaces();

    /// Lets a list load that is seen for the first time, or is outdated.
    void look();
    double columnWidth() const;
    void resizeCards();
    void arrange();
    double readerShift() const;
    /// Builds those in sight, and some of their neighbours. Tells whether there were any to build.
    bool buildCards(double top, int &neighbours);
    QQuickItem *buildCard(int row);
    void dropCard(Place &place);
    void placeCards();
    void remember(double top, double bottom);
    bool hasFocus(const Place &place) const;
    /// Tells whether the card is there.
    bool focusCard(int row, Qt::FocusReason reason = Qt::TabFocusReason);

    QPointer<PagedList> m_list;
    QQmlComponent *m_delegate = nullptr;
    int m_columnCount = 1;
    qreal m_gap = 0;
    bool m_isMasonry = false;
    qreal m_visibleTop = 0;
    qreal m_visibleHeight = 0;
    bool m_isMoving = false;
    /// Since the last time that the end was near.
    bool m_hasMoved = false;

    std::vector<Place> m_places;
    /// The cards before this one keep their columns, so that none jumps aside before the reader's eyes.
    size_t m_settled = 0;
    double m_usualHeight = 0;
    double m_bottom = 0;
    /// How much lower than their places the cards lie, until the view stands still.
    double m_offset = 0;
};
