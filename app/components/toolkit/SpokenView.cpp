#include "SpokenView.h"

#include <private/qquickabstractbutton_p.h>
#include <private/qquickitem_p.h>
#include <private/qquicktext_p.h>
#include <private/qquicktextedit_p.h>
#include <private/qquicktextinput_p.h>

/// What stands on a control is told by the control itself.
static bool isControl(const QQuickItem *item)
{
    return qobject_cast<const QQuickAbstractButton *>(item) || qobject_cast<const QQuickTextInput *>(item)
        || qobject_cast<const QQuickTextEdit *>(item);
}

static bool isTold(const QQuickItem *item) { return QQuickItemPrivate::get(item)->isAccessible; }

/// The words that can be seen on a control, without those of the controls on it.
static void collectWords(const QQuickItem &view, QStringList &words)
{
    for (const QQuickItem *child : view.childItems()) {
        if (!child->isVisible() || child->opacity() == 0 || isControl(child))
            continue;
        if (const auto *text = qobject_cast<const QQuickText *>(child); text && isTold(text))
            words += text->text();
        collectWords(*child, words);
    }
}

/// What stands above or before a group of answers: the question, which each of them alone doesn't tell.
static QString titleOf(const QQuickItem &group)
{
    const QQuickItem *part = &group;
    for (int depth = 0; depth < 2 && part->parentItem(); ++depth, part = part->parentItem()) {
        QList<QQuickItem *> before = part->parentItem()->childItems();
        before.resize(before.indexOf(part));
        before.removeIf([](const QQuickItem *view) { return !view->isVisible() || view->height() == 0; });
        if (before.isEmpty())
            continue;
        if (const auto *text = qobject_cast<const QQuickText *>(before.last()))
            return text->text();
        QStringList words;
        if (!isControl(before.last()))
            collectWords(*before.last(), words);
        return words.value(0);
    }
    return {};
}

/// The control that this one lies on, such as the card that a menu belongs to.
static QQuickItem *outerControl(const QQuickItem &control)
{
    QQuickItem *view = control.parentItem();
    while (view && !isControl(view))
        view = view->parentItem();
    return view;
}

QAccessibleInterface *SpokenView::make(const QString &type, QObject *view)
{
    if (type != QStringLiteral("QQuickItem"))
        return nullptr;
    auto *item = static_cast<QQuickItem *>(view);
    return isTold(item) ? new SpokenView(item) : nullptr;
}

QAccessible::State SpokenView::state() const
{
    QAccessible::State state = QAccessibleQuickItem::state();
    state.disabled = !item()->isEnabled();
    return state;
}

QString SpokenView::text(QAccessible::Text kind) const
{
    if (kind == QAccessible::Name)
        return name();
    if (kind == QAccessible::Description)
        return description();
    const auto *field = qobject_cast<QQuickTextInput *>(item());
    if (kind == QAccessible::Value && field)
        return field->displayText(); // Qt would tell a password
    return QAccessibleQuickItem::text(kind);
}

QString SpokenView::textAtOffset(int offset, QAccessible::TextBoundaryType unit, int *start, int *end) const
{
    // Qt would look for ever for a word among the dots of a password, and for a sentence behind the last sign.
    const QString sign = QAccessibleQuickItem::text(offset, offset + 1);
    const bool isThere = unit == QAccessible::WordBoundary ? !sign.isEmpty() && sign[0].isLetterOrNumber()
                                                           : unit != QAccessible::SentenceBoundary || !sign.isEmpty();
    return QAccessibleQuickItem::textAtOffset(offset, isThere ? unit : QAccessible::CharBoundary, start, end);
}

QString SpokenView::name() const
{
    const QString told = QAccessibleQuickItem::text(QAccessible::Name);
    if (!told.isEmpty())
        return told;
    if (const auto *text = qobject_cast<QQuickText *>(item()))
        return text->text();
    if (role() == QAccessible::Grouping)
        return titleOf(*item());
    return item()->property("label").toString(); // of a field for passwords
}

QString SpokenView::description() const
{
    QStringList parts{QAccessibleQuickItem::text(QAccessible::Description)};
    if (parts.first() == name()) // Qt gives fields their hint
        parts.clear();
    if (isControl(item())) {
        QStringList words;
        collectWords(*item(), words);
        const QString told = name() + '\n' + parts.join('\n');
        words.removeIf([&](const QString &word) { return told.contains(word, Qt::CaseInsensitive); });
        parts += words;
        if (QQuickItem *outer = outerControl(*item()))
            parts += QAccessible::queryAccessibleInterface(outer)->text(QAccessible::Name);
    }
    parts.removeAll(QString());
    return parts.join(", ");
}

/// Without the texts on a control and without empty ones.
QList<QQuickItem *> SpokenView::children() const
{
    QList<QQuickItem *> children = childItems();
    children.removeIf([&](QQuickItem *child) {
        const auto *text = qobject_cast<QQuickText *>(child);
        return text && (isControl(item()) || text->text().isEmpty());
    });
    return children;
}

QAccessibleInterface *SpokenView::child(int index) const
{
    return QAccessible::queryAccessibleInterface(children().value(index));
}

int SpokenView::indexOfChild(const QAccessibleInterface *child) const
{
    return int(children().indexOf(static_cast<QQuickItem *>(child->object())));
}
