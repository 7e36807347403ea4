#pragma once

#include "components/pages/PageObject.h"
#include "library/works/WorkLooks.h"

/// A work of the library, for one card to show.
class ShownWork : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(DocumentSummary work READ work WRITE setWork NOTIFY workChanged)
    /// How far it is on its way to the community: the name of the stage, and the key of the text for it.
    Q_PROPERTY(QString stage READ stage NOTIFY workChanged)
    Q_PROPERTY(QString stageTextKey READ stageTextKey NOTIFY workChanged)
    /// See publishingTextKey.
    Q_PROPERTY(QString publishingTextKey READ publishingTextKey NOTIFY workChanged)
    /// How long ago it was changed, also while it is seen.
    Q_PROPERTY(QString age READ age NOTIFY ageChanged)
    /// From so many days on, the age is a date.
    Q_PROPERTY(int countedDays MEMBER m_countedDays NOTIFY ageChanged)
    /// A number from 0 to 3 that stays the same for the work.
    Q_PROPERTY(int tint READ tint NOTIFY workChanged)
    /// Its beads are not those of the brand that the user has.
    Q_PROPERTY(bool hasOtherBeads READ hasOtherBeads NOTIFY beadsChanged)

    /// Null while it is loading, and for a work without one.
    Q_PROPERTY(QImage picture READ picture NOTIFY lookChanged)
    Q_PROPERTY(bool lacksPicture READ lacksPicture NOTIFY lookChanged)
    Q_PROPERTY(int frameCount READ frameCount NOTIFY lookChanged)
    Q_PROPERTY(int colorCount READ colorCount NOTIFY lookChanged)
    Q_PROPERTY(QString cloudSyncId READ cloudSyncId NOTIFY lookChanged)
    Q_PROPERTY(QString cloudContentHash READ cloudContentHash NOTIFY lookChanged)

public:
    using PageObject::PageObject;

    void classBegin() override;

    const DocumentSummary &work() const { return m_work; }
    void setWork(const DocumentSummary &work);

    bool lacksPicture() const { return m_isLoaded && m_look.picture.isNull(); }
    QImage picture() const { return m_look.picture; }
    int frameCount() const { return m_look.frameCount; }
    int colorCount() const { return m_look.colorCount; }
    QString cloudSyncId() const { return m_look.cloudSyncId; }
    QString cloudContentHash() const { return m_look.cloudContentHash; }

signals:
    void workChanged();
    void ageChanged();
    void beadsChanged();
    void lookChanged();

private:
    QString stage() const;
    QString stageTextKey() const;
    QString publishingTextKey() const { return ::publishingTextKey(m_work); }
    QString age() const;
    int tint() const;
    bool hasOtherBeads() const;

    [[nodiscard]] QCoro::Task<> load();
    void show(const WorkLook &look);

    DocumentSummary m_work;
    int m_countedDays = 7;
    WorkLook m_look;
    bool m_isLoaded = false;
};
