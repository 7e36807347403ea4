#pragma once

#include "components/pages/PersonalObject.h"

/// For a page on which the user ticks works, by their ids.
class ArtworkChoice : public PersonalObject {
    Q_OBJECT
    QML_ANONYMOUS

    Q_PROPERTY(QVariantList chosen READ chosen NOTIFY chosenChanged)

public:
    using PersonalObject::PersonalObject;

    /// In the order in which they were ticked.
    const QVariantList &chosen() const { return m_chosen; }
    QList<qint64> chosenIds() const
    {
        QList<qint64> ids;
        for (const QVariant &id : m_chosen)
            ids += id.toLongLong();
        return ids;
    }
    Q_INVOKABLE void toggle(const QVariant &id)
    {
        if (!m_chosen.removeOne(id))
            m_chosen += id;
        emit chosenChanged();
    }
    void chooseNone()
    {
        m_chosen.clear();
        emit chosenChanged();
    }

signals:
    void chosenChanged();

protected:
    void forgetUser() override { chooseNone(); }

private:
    QVariantList m_chosen;
};
