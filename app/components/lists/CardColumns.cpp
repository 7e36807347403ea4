/*
 * Lays out the rows of a PagedList in columns, in even lines or as masonry, and builds cards only
 * near the visible part. m_places holds a Place for each row; the handlers of the list's signals
 * keep it in step and ask for a polish. In updatePolish, arrange computes positions, readerShift
 * measures how far the seen cards have moved, buildCards fills what is missing, placeCards moves
 * the cards, and remember notes what is seen and drops what is far. m_settled, m_usualHeight and
 * m_offset carry over from one polish to the next.
 */
#include "CardColumns.h"

#include <QQmlInfo>
#include <QQuickWindow>

/// Cards this far out of sight are built.
static constexpr double reach = 320;
/// So many of them with each frame, as a whole row would hold it up.
static constexpr int neighboursAtOnce = 2;

CardColumns::CardColumns(QQuickItem *parent)
    : QQuickItem(parent)
{
    connect(this, &CardColumns::scrolled, this, &QQuickItem::polish);
    connect(this, &CardColumns::columnsChanged, this, [this] {
        // columnWidth divides by the count and arrange needs at least one column.
        m_columnCount = std::max(1, m_columnCount);
        // With nothing settled, arrange chooses the column of each masonry row anew.
        m_settled = 0;
        resizeCards();
    });
    // The ring of the focused card lies over its neighbours. Where only a part of it has the focus, the ring lies
    // within.
    connect(this, &QQuickItem::windowChanged, this, [this](const QQuickWindow *window) {
        const auto raise = [this, window] {
            for (const Place &place : m_places) {
                if (place.card)
                    place.card->setZ(place.card == window->activeFocusItem());
            }
        };
        if (window)
            connect(window, &QQuickWindow::activeFocusItemChanged, this, raise);
    });
}

void CardColumns::setList(PagedList *list)
{
    if (m_list)
        m_list->disconnect(this);
    // Set before the places are replaced, because their number comes from the new list.
    m_list = list;
    replaceAllPlaces();
    if (!list)
        return;
    connect(list, &PagedList::rowsInserted, this, [this](auto, int first, int last) { insertPlaces(first, last); });
    connect(list, &PagedList::rowsRemoved, this, [this](auto, int first, int last) { removePlaces(first, last); });
    // Qt counts the target before the row has left. A move from 2 to before 5 therefore ends at 4,
    // the index that movePlace expects after its erase.
    connect(list, &PagedList::rowsMoved, this,
            [this](auto, int from, int, auto, int to) { movePlace(from, to > from ? to - 1 : to); });
    connect(list, &PagedList::modelReset, this, &CardColumns::refillPlaces);
    connect(list, &PagedList::dataChanged, this, [this](const QModelIndex &index) {
        // A row without a card needs nothing, as buildCard reads the item when its turn comes.
        if (QQuickItem *card = m_places[size_t(index.row())].card)
            card->setProperty("modelData", m_list->at(index.row()));
    });
    connect(list, &PagedList::changed, this, &QQuickItem::polish);
    connect(list, &PagedList::outdated, this, &CardColumns::look);
    look();
}

// Called from several places, because the list, completion and visibility can come in different
// orders and the last of them has to start the loading.
void CardColumns::look()
{
    if (m_list && isComponentComplete() && isVisible())
        m_list->loadAtFirstLook();
}

void CardColumns::itemChange(ItemChange change, const ItemChangeData &data)
{
    QQuickItem::itemChange(change, data);
    if (change == ItemVisibleHasChanged && data.boolValue)
        look();
}

void CardColumns::setMoving(bool isMoving)
{
    m_isMoving = isMoving;
    // Stays set after the movement ends, until updatePolish hands it to loadMore and clears it.
    m_hasMoved |= isMoving;
    emit scrolled();
}

void CardColumns::componentComplete()
{
    QQuickItem::componentComplete();
    look();
    polish();
}

void CardColumns::geometryChange(const QRectF &now, const QRectF &before)
{
    QQuickItem::geometryChange(now, before);
    // Only the width decides the size of the cards. The height may follow the implicit height that
    // updatePolish sets itself.
    if (now.width() != before.width())
        resizeCards();
}

void CardColumns::insertPlaces(int first, int last)
{
    m_places.insert(m_places.begin() + first, size_t(last - first + 1), Place());
    // Rows before the new ones keep their columns; those from here on are distributed again.
    m_settled = std::min(m_settled, size_t(first));
    polish();
}

void CardColumns::removePlaces(int first, int last)
{
    const auto begin = m_places.begin() + first;
    const auto end = m_places.begin() + last + 1;
    if (std::any_of(begin, end, [this](const Place &place) { return hasFocus(place); })) {
        // Only whoever uses the keyboard sees where it goes on.
        const auto reason = window()->activeFocusItem()->property("focusReason").value<Qt::FocusReason>();
        // Runs while the old indices still hold, so last + 1 is the row after the gap. If that has
        // no card, the one before the gap is tried.
        focusCard(last + 1, reason) || focusCard(first - 1, reason);
    }
    std::for_each(begin, end, [this](Place &place) { dropCard(place); });
    m_places.erase(begin, end);
    m_settled = std::min(m_settled, size_t(first));
    polish();
}

void CardColumns::movePlace(int from, int to)
{
    // The card travels with its place and is not built again.
    Place place = m_places[size_t(from)];
    place.seenTop.reset(); // the reader stays with the others
    m_places.erase(m_places.begin() + from);
    m_places.insert(m_places.begin() + to, place);
    m_settled = std::min(m_settled, size_t(std::min(from, to)));
    polish();
}

void CardColumns::replaceAllPlaces()
{
    for (Place &place : m_places)
        dropCard(place);
    m_places.assign(m_list ? size_t(m_list->rowCount()) : 0, Place());
    m_settled = 0;
    polish();
}

/// The cards that are there take the new items, which is faster than building others.
void CardColumns::refillPlaces()
{
    const auto count = size_t(m_list->rowCount());
    for (size_t row = count; row < m_places.size(); ++row)
        dropCard(m_places[row]);
    m_places.resize(count);
    for (size_t row = 0; row < count; ++row) {
        QQuickItem *card = m_places[row].card;
        // Only the card is kept. Height, column and seenTop belonged to the former item.
        m_places[row] = {.card = card};
        if (!card)
            continue;
        card->setProperty("modelData", m_list->at(qsizetype(row)));
        card->setProperty("entryId", m_list->idAt(qsizetype(row)));
    }
    m_settled = 0;
    polish();
}

double CardColumns::columnWidth() const
{
    // Whole pixels, rounded down: a width of 1000 with 3 columns and a gap of 16 gives 968 / 3, so
    // 322. Too little room gives 0, and updatePolish then does nothing.
    return std::max(0.0, std::floor((width() - (m_columnCount - 1) * m_gap) / m_columnCount));
}

void CardColumns::resizeCards()
{
    double before = 0;
    double after = 0;
    for (const Place &place : m_places) {
        if (place.card) {
            before += place.card->height();
            place.card->setWidth(columnWidth());
            after += place.card->height();
        }
    }
    // The others will have grown alike.
    const double growth = before > 0 && after > 0 ? after / before : 1;
    // The ratio of the built cards is applied to the estimates. If they shrink from 900 to 600 in
    // total, a usual height of 300 becomes 200.
    m_usualHeight *= growth;
    for (Place &place : m_places) {
        if (place.height)
            *place.height *= growth;
    }
    polish();
}

void CardColumns::arrange()
{
    // Starting one gap above zero puts the first card of each column at 0.
    std::vector<double> bottoms(size_t(m_columnCount), -m_gap);
    for (size_t row = 0; row < m_places.size(); ++row) {
        Place &place = m_places[row];
        // The real height replaces the estimate and stays known after the card is dropped.
        if (place.card)
            place.height = place.card->height();
        if (!m_isMasonry)
            place.column = int(row % bottoms.size());
        else if (row >= m_settled)
            place.column = int(std::ranges::min_element(bottoms) - bottoms.begin());
        if (!m_isMasonry && place.column == 0) // a new line, below all of the last one
            std::ranges::fill(bottoms, std::ranges::max(bottoms));
        double &bottom = bottoms[size_t(place.column)];
        place.top = bottom + m_gap;
        bottom = place.top + place.height.value_or(m_usualHeight);
    }
    // An empty list would otherwise end at minus one gap.
    m_bottom = std::max(0.0, std::ranges::max(bottoms));
}

// Takes the smallest move among the cards seen at the last polish, since columns can move
// differently: moves of 210 and 180 give 180. Positive means downwards, and 0 also stands for
// nothing remembered.
double CardColumns::readerShift() const
{
    std::optional<double> least;
    for (const Place &place : m_places) {
        if (place.seenTop && (!least || std::abs(place.top - *place.seenTop) < std::abs(*least)))
            least = place.top - *place.seenTop;
    }
    return least.value_or(0);
}

// Builds missing cards and tells whether the caller must arrange again, since the real heights are
// known only now. The count of neighbours is shared by all passes of one polish.
bool CardColumns::buildCards(double top, int &neighbours)
{
    const double bottom = top + m_visibleHeight;
    const bool isFirst = m_usualHeight == 0; // without a height, nobody has given this its place yet
    bool hasBuilt = false;
    for (size_t row = 0; row < m_places.size(); ++row) {
        Place &place = m_places[row];
        const double end = place.top + place.height.value_or(m_usualHeight);
        if (place.card || (!isFirst && (place.top > bottom + reach || end < top - reach)))
            continue;
        const bool isSeen = isFirst || (place.top <= bottom && end >= top);
        if (!isSeen && neighbours == 0)
            continue;
        neighbours -= int(!isSeen);
        place.card = buildCard(int(row));
        // Ends the loop in updatePolish even if other cards were built, as another pass would try
        // the same delegate again.
        if (!place.card)
            return false;
        hasBuilt = true;
        // The first card gives the estimate for all other rows. The old value is 0 only then,
        // which leaves the loop.
        if (std::exchange(m_usualHeight, m_usualHeight ? m_usualHeight : place.card->height()) == 0)
            break; // only now can we tell how many have room
    }
    return hasBuilt;
}

QQuickItem *CardColumns::buildCard(int row)
{
    // Creation is split in two so that parent, width and item are set before the card completes.
    auto *card = qobject_cast<QQuickItem *>(m_delegate->beginCreate(m_delegate->creationContext()));
    if (!card) {
        qmlWarning(this, m_delegate->errors()) << "The delegate makes no card.";
        return nullptr;
    }
    card->setParent(this);
    card->setParentItem(this);
    card->setWidth(columnWidth());
    QVariantMap values{{"modelData", m_list->at(row)}};
    // The index is optional for a delegate, so it is passed only to a card that has such a
    // property.
    if (card->metaObject()->indexOfProperty("index") >= 0)
        values.insert("index", row);
    m_delegate->setInitialProperties(card, values);
    m_delegate->completeCreate();
    card->setProperty("entryId", m_list->idAt(row)); // the PressGuard asks for it
    // Connected only after completion, so height changes during the building ask for no further
    // polish.
    connect(card, &QQuickItem::heightChanged, this, &QQuickItem::polish);
    return card;
}

void CardColumns::dropCard(Place &place)
{
    if (!place.card)
        return;
    // Until it is really deleted, the card must not ask for a polish any more.
    place.card->disconnect(this);
    place.card->setVisible(false);
    place.card->deleteLater(); // it may be the one that has just been pressed
    place.card = nullptr;
}

void CardColumns::placeCards()
{
    const QQuickItem *before = nullptr;
    for (size_t row = 0; row < m_places.size(); ++row) {
        QQuickItem *card = m_places[row].card;
        if (!card)
            continue;
        // The offset keeps the cards where the user sees them while the list moves, though their
        // computed tops have changed.
        card->setPosition({m_places[row].column * (columnWidth() + m_gap), std::round(m_places[row].top + m_offset)});
        // Rows may have come or gone before this one since the card was built.
        if (card->metaObject()->indexOfProperty("index") >= 0)
            card->setProperty("index", int(row));
        if (before)
            card->stackAfter(before); // the keyboard goes through them in this order
        before = card;
    }
}

void CardColumns::remember(double top, double bottom)
{
    double heights = 0;
    int count = 0;
    for (size_t row = 0; row < m_places.size(); ++row) {
        Place &place = m_places[row];
        const double end = place.top + place.height.value_or(m_usualHeight);
        const bool isSeen = place.card && place.top < bottom && end > top;
        place.seenTop = isSeen && top > 0 ? std::optional(place.top) : std::nullopt; // at the top, new ones push in
        // Cards are built within 320 but dropped only beyond 640, so small movements back and
        // forth do not build the same ones again. The focused card stays at any distance.
        const bool isFar = place.top > bottom + 2 * reach || end < top - 2 * reach;
        if (place.card && isFar && !hasFocus(place))
            dropCard(place);
        if (place.card) {
            heights += *place.height;
            ++count;
            // What has been built keeps its column from now on, and so do the rows before it.
            m_settled = std::max(m_settled, row + 1);
        }
    }
    // The average of the built cards becomes the estimate; with none, the old one stays.
    if (count > 0)
        m_usualHeight = heights / count;
}

void CardColumns::updatePolish()
{
    if (!m_list || !m_delegate || columnWidth() <= 0 || m_visibleHeight <= 0)
        return;
    // What is seen comes first, and its neighbours with the next frames.
    int neighbours = m_usualHeight == 0 ? 0 : neighboursAtOnce;
    double lower = 0;
    double top = 0;
    do {
        arrange();
        lower = readerShift();
        // The visible top in the coordinates of arrange, following the reader. With the top at
        // 1000, no offset and 200 more above the seen cards, lower is 200 and this is 1200.
        top = m_visibleTop - m_offset + lower;
    } while (buildCards(top, neighbours));
    // The allowance is used up, so more may be missing. Queued, because this polish has to end
    // first.
    if (neighbours == 0 && m_usualHeight > 0)
        QMetaObject::invokeMethod(this, &QQuickItem::polish, Qt::QueuedConnection);

    m_offset -= lower;
    // While moving, the correction stays in m_offset. At rest it is paid back: an offset of -200
    // becomes 0, and shifted(200) tells how far the cards have really moved.
    const double shift = m_isMoving ? 0 : -std::exchange(m_offset, 0);
    placeCards();
    setImplicitHeight(m_bottom + m_offset);
    remember(top, top + m_visibleHeight);
    if (shift != 0)
        emit shifted(shift);

    // A screen ahead, as a slow server needs a while for the next page.
    if (m_bottom - top - m_visibleHeight <= std::max(reach, m_visibleHeight))
        m_list->loadMore(std::exchange(m_hasMoved, false));
}

bool CardColumns::hasFocus(const Place &place) const
{
    const QQuickItem *focused = window() ? window()->activeFocusItem() : nullptr;
    // A card counts as focused also when the focus is on something inside it.
    return place.card && focused && (place.card == focused || place.card->isAncestorOf(focused));
}

QQuickItem *CardColumns::cardAt(int row) const
{
    // A row outside the list gives null like one without a card, so callers may step past either
    // end.
    return row >= 0 && row < int(m_places.size()) ? m_places[size_t(row)].card : nullptr;
}

qreal CardColumns::topOf(int row)
{
    // The row must exist.
    ensurePolished(); // there may be new ones
    return m_places[size_t(row)].top;
}

bool CardColumns::focusCard(int row, Qt::FocusReason reason)
{
    QQuickItem *card = cardAt(row);
    if (!card)
        return false;
    // A card that takes no focus itself passes it to the next item in the chain, but only if that
    // lies within the card. The answer true means that there is a card, not that the focus has
    // moved.
    QQuickItem *target = card->activeFocusOnTab() ? card : card->nextItemInFocusChain();
    if (target == card || card->isAncestorOf(target))
        target->forceActiveFocus(reason);
    return true;
}

void CardColumns::keyPressEvent(QKeyEvent *event)
{
    const bool isUpright = event->key() == Qt::Key_Up || event->key() == Qt::Key_Down;
    const bool isForward = event->key() == Qt::Key_Down || event->key() == Qt::Key_Right;
    const bool isBackward = event->key() == Qt::Key_Up || event->key() == Qt::Key_Left;
    const auto focused = std::ranges::find_if(m_places, [this](const Place &place) { return hasFocus(place); });
    // Ignored unless a card takes the focus below, so that other keys reach the parent item.
    event->ignore();
    // The keypad modifier may come with arrow keys and is no shortcut.
    const bool isShortcut = event->modifiers() & ~Qt::KeypadModifier;
    if (isShortcut || focused == m_places.end() || !(isForward || isBackward))
        return;
    auto next = focused - m_places.begin();
    const auto count = std::ssize(m_places);
    do {
        // Up and Down go on until the column is the same again. In even lines of 3, Down from row
        // 4 passes 5 and 6 and stops at 7; Left and Right take one step.
        next += isForward ? 1 : -1;
    } while (isUpright && next >= 0 && next < count && m_places[size_t(next)].column != focused->column);
    // Past either end there is no card, so the event stays ignored.
    event->setAccepted(focusCard(int(next)));
}
