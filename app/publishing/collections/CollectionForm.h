/*
 * Declares a form for an existing collection that can also delete it. Sending goes through the
 * overrides that the base form calls, while deletion has its own action and ends with a signal.
 */
#pragma once

#include "account/signin/AskForWriter.h"
#include "api/collections/Collection.h"
#include "components/forms/Form.h"

/// What the owner of a collection writes about it. Here he can also delete it.
class CollectionForm : public Form {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(Collection collection READ collection WRITE setCollection)
    Q_PROPERTY(PageAction *removing MEMBER removing CONSTANT)

public:
    explicit CollectionForm(QObject *parent = nullptr);

    const Collection &collection() const { return m_collection; }
    void setCollection(const Collection &collection);

    PageAction *const removing = new PageAction(this);

    // Returns at once; the question and the request run in the action.
    Q_INVOKABLE void remove();

signals:
    void removed();

protected:
    QCoro::Task<bool> askForAccount() override { return askForWriter(*this); }
    QCoro::Task<QVariant> send() override;
    QString thanks(const QVariant &) const override { return "collectionUpdateSuccess"; }

private:
    // Holds the id for both requests, which the fields of the form do not carry.
    Collection m_collection;
};
