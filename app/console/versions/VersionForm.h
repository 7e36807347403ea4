#pragma once

#include "console/changes/ServiceForm.h"
#include "console/versions/AppVersionRecord.h"

/// Which version of a channel is the newest, and which ones may still be used. A channel has one such record: who makes
/// a second one changes the first.
class VersionForm : public ServiceForm {
    Q_OBJECT
    QML_ELEMENT

    /// Without one, it makes a new one.
    Q_PROPERTY(QVariant version READ version WRITE setVersion)

public:
    explicit VersionForm(QObject *parent = nullptr);

    QVariant version() const { return m_edited ? QVariant::fromValue(*m_edited) : QVariant(); }
    void setVersion(const QVariant &version);

protected:
    QCoro::Task<> catchUp() override;
    QString question() const override { return "Tessellane.Console/VersionQuestion"; }
    QVariantMap questionValues() const override;
    bool isNew() const override { return !m_edited; }
    QCoro::Task<> save() override;
    QVariant made() const override { return m_present && !isOfOthers() ? QVariant::fromValue(*m_present) : QVariant(); }
    QString thanks(const QVariant &) const override;

private:
    /// What the server gets.
    QJsonObject body() const;
    /// Whether the present one has come from elsewhere.
    bool isOfOthers() const { return m_present && m_present->id != m_ownId; }
    /// Whether no version is left that may be used.
    bool locksEverybodyOut() const;

    std::optional<AppVersionRecord> m_edited;
    /// The record as the server has it now, if it has one for this channel.
    std::optional<AppVersionRecord> m_present;
    /// What was sent to make a new one, unless the server has refused it, and the id of the one that has come of it,
    /// though the answer got lost.
    QJsonObject m_sent;
    qint64 m_ownId = 0;
};
