#pragma once

#include "console/announcements/AdminAnnouncement.h"
#include "console/changes/ServiceForm.h"

#include <QSet>

/// What an operator writes to everybody. A new one is a draft until somebody publishes it.
class AnnouncementForm : public ServiceForm {
    Q_OBJECT
    QML_ELEMENT

    /// Without one, it makes a new one.
    Q_PROPERTY(QVariant announcement READ announcement WRITE setAnnouncement)

public:
    explicit AnnouncementForm(QObject *parent = nullptr);
    void componentComplete() override { showPicture(); }

    QVariant announcement() const { return QVariant::fromValue(m_present); }
    void setAnnouncement(const QVariant &announcement);

protected:
    QCoro::Task<> catchUp() override;
    bool concernsEverybody() const override { return m_present.status == AdminAnnouncement::published; }
    bool isNew() const override { return m_isNew; }
    QString question() const override { return "Tessellane.Console/AnnouncementQuestion"; }
    QCoro::Task<> save() override;
    QVariant made() const override { return m_isNew ? announcement() : QVariant(); }
    QString thanks(const QVariant &) const override;

private:
    void beginWith(const AdminAnnouncement &announcement);
    void showPicture();
    [[nodiscard]] QCoro::Task<> sendPicture();
    /// Whether this is the one that we have made ourselves, though its answer got lost.
    bool isOurs(const AdminAnnouncement &announcement) const;

    /// As the server has it now. Its id is 0 while there is none.
    AdminAnnouncement m_present;
    bool m_isNew = true;
    /// Those that were there before we sent a new one, and what we sent.
    QSet<qint64> m_known;
    QJsonObject m_sent;
};
