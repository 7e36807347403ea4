/*
 * Lets a test fill in and read text fields by the name a screen reader would speak, and wait for
 * words to turn up in a selectable text. Both rest on one depth-first walk through the visible
 * items of the window, which is repeated for up to 20 seconds, so a test need not wait for a page
 * to load before it asks for a field.
 */
#pragma once

#include "community/CommunityProgram.h"

#include <QAccessible>

/// A program with texts to write, and to read where others wrote them.
class TopicProgram : public CommunityProgram {
public:
    using CommunityProgram::CommunityProgram;

    void write(const QString &field, const QString &text) { find(field)->setProperty("text", text); }
    QString written(const QString &field) { return find(field)->property("text").toString(); }
    /// Whether this can be read in a text that can be selected.
    bool tells(const QString &text)
    {
        return QTest::qWaitFor(
            [&] {
                return search(*window().contentItem(), [&](const QQuickItem &item) {
                    return item.inherits("QQuickTextEdit") && item.property("text") == text;
                });
            },
            20'000);
    }

private:
    using Condition = std::function<bool(const QQuickItem &)>;

    static QQuickItem *search(QQuickItem &item, const Condition &isMeant)
    {
        // An item out of sight ends the walk through its whole branch, so a field on a hidden page
        // cannot be taken for the one in sight.
        if (!item.isVisible() || isMeant(item))
            return item.isVisible() ? &item : nullptr;
        for (QQuickItem *child : item.childItems()) {
            if (QQuickItem *found = search(*child, isMeant))
                return found;
        }
        return nullptr;
    }
    QQuickItem *find(const QString &name)
    {
        QQuickItem *found = nullptr;
        const auto isMeant = [&](const QQuickItem &item) {
            const bool isField = item.inherits("QQuickTextInput") || item.inherits("QQuickTextEdit");
            // Only text fields are asked for their accessible interface; the cast is there because
            // Qt takes a non-const object.
            const auto *spoken =
                isField ? QAccessible::queryAccessibleInterface(const_cast<QQuickItem *>(&item)) : nullptr;
            return spoken && spoken->text(QAccessible::Name) == name;
        };
        // The assignment inside the condition keeps the item that the last try has found.
        if (!QTest::qWaitFor([&] { return (found = search(*window().contentItem(), isMeant)) != nullptr; }, 20'000))
            throw std::runtime_error("no field is called " + name.toStdString());
        return found;
    }
};
