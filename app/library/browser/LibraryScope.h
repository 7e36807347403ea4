#pragma once

#include "components/pages/PersonalObject.h"
#include "library/browser/LibraryFilter.h"

/// One of the places that the page of the library shows works of. All can be searched and filtered in the same way.
class LibraryScope : public PersonalObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("each scope has a class of its own")

    Q_PROPERTY(QString search READ search WRITE setSearch NOTIFY changed)
    Q_PROPERTY(LibraryFilter filter READ filter NOTIFY changed)
    Q_PROPERTY(int limitCount READ limitCount NOTIFY changed)
    /// Whether something may be missing only because the user asked for less.
    Q_PROPERTY(bool isNarrowed READ isNarrowed NOTIFY changed)

public:
    using PersonalObject::PersonalObject;

    virtual QString search() const = 0;
    virtual void setSearch(const QString &search) = 0;
    virtual LibraryFilter filter() const = 0;
    /// Takes the fields of a LibraryFilter; what is left out sets no limit.
    Q_INVOKABLE virtual void setFilter(const QJsonObject &filter) = 0;
    virtual bool isNarrowed() const = 0;

    /// Takes back one step of what the user has done to see less. Tells whether there was one.
    Q_INVOKABLE virtual bool stepBack() = 0;

signals:
    void changed();
    /// The user asked for something else: he wants to see it from the start.
    void restarted();

protected:
    void forgetUser() override { setSearch({}); }

private:
    int limitCount() const { return filter().limitCount(); }
};
