#pragma once

#include "community/CommunityProgram.h"

/// An administrator at work. A colleague of his, and somebody who shares things, are known to the same server.
class ConsoleTest : public testing::Test {
protected:
    /// The field of a form for the value with this name.
    QQuickItem &field(const QString &name) const
    {
        return awaited(name, [&] { return fieldFor(name, *program.window().contentItem()); });
    }
    void fill(const QString &name, const QString &text) const { field(name).setProperty("text", text); }
    /// Fills in the field with this hint.
    void write(const QString &hint, const QString &text) const
    {
        const auto find = [&] { return fieldIn(*program.window().contentItem(), hint); };
        awaited(hint, find).setProperty("text", text);
    }

    StandInServer server;
    Account &ana = server.accounts.add("ana", "secret");
    const Account &administrator = server.administrators.add("administrator", "secret");
    Account &colleague = server.administrators.add("colleague", "secret");
    mutable CommunityProgram program{server, administrator};

private:
    static QQuickItem &awaited(const QString &name, const std::function<QQuickItem *()> &find)
    {
        QQuickItem *field = nullptr;
        if (!QTest::qWaitFor([&] { return (field = find()); }))
            throw std::runtime_error("no field for " + name.toStdString());
        return *field;
    }
    static QQuickItem *fieldFor(const QString &name, const QQuickItem &view)
    {
        for (QQuickItem *item : view.childItems()) {
            const bool isField = item->property("entry").isValid() && item->property("name") == name;
            if (QQuickItem *field = isField ? item : fieldFor(name, *item))
                return field;
        }
        return nullptr;
    }
};
