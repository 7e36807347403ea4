#pragma once

#include "components/pages/PageObject.h"

/// The picture of a version that the cloud has of a work, for one view to show.
class CloudPicture : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    /// Nothing for a work that the cloud does not have.
    Q_PROPERTY(QString syncId MEMBER m_syncId NOTIFY wanted)
    Q_PROPERTY(QString contentHash MEMBER m_contentHash NOTIFY wanted)
    /// The address that came with the work, if any.
    Q_PROPERTY(QString known MEMBER m_known NOTIFY wanted)

    Q_PROPERTY(QString address MEMBER m_address NOTIFY changed)
    /// Tells the picture from all others; its address expires.
    Q_PROPERTY(QString content READ content NOTIFY wanted)
    Q_PROPERTY(bool loading MEMBER m_isLoading NOTIFY changed)

public:
    explicit CloudPicture(QObject *parent = nullptr);

    void componentComplete() override;
    QString content() const { return m_contentHash.isEmpty() ? QString() : m_syncId + '-' + m_contentHash; }

signals:
    void wanted();
    void changed();

private:
    [[nodiscard]] QCoro::Task<> find();

    QString m_syncId;
    QString m_contentHash;
    QString m_known;
    QString m_address;
    bool m_isLoading = false;
    bool m_isComplete = false;
    int m_search = 0;
};
