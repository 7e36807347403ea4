#pragma once

#include "api/collections/Collection.h"
#include "publishing/naming/NamedForm.h"

/// What the owner of a collection writes about it. Here he can also delete it.
class CollectionForm : public NamedForm {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(Collection collection MEMBER m_collection)
    Q_PROPERTY(PageAction *removing MEMBER removing CONSTANT)
    /// The keys of the texts that tell what is wrong, since the last try to save.
    Q_PROPERTY(QString titleFault MEMBER m_titleFault NOTIFY checked)
    Q_PROPERTY(QString descriptionFault MEMBER m_descriptionFault NOTIFY checked)

public:
    using NamedForm::NamedForm;

    PageAction *const removing = new PageAction(this);

    Q_INVOKABLE void save();
    Q_INVOKABLE void remove();

signals:
    void checked();
    /// It is saved or deleted.
    void finished();

private:
    bool isChanged() const override;
    void check();
    void finish(const QString &textKey);

    Collection m_collection;
    QString m_titleFault;
    QString m_descriptionFault;
};
