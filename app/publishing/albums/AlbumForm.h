#pragma once

#include "account/signin/AskForWriter.h"
#include "api/albums/AlbumSummary.h"
#include "components/forms/Form.h"

/// What the user writes about a new album, or about one that he has.
class AlbumForm : public Form {
    Q_OBJECT
    QML_ELEMENT

    /// Undefined for a new one.
    Q_PROPERTY(QVariant album READ album WRITE setAlbum)

public:
    explicit AlbumForm(QObject *parent = nullptr);

    const QVariant &album() const { return m_album; }
    void setAlbum(const QVariant &album);

protected:
    QCoro::Task<bool> askForAccount() override { return askForWriter(*this); }
    QCoro::Task<QVariant> send() override;
    QString thanks(const QVariant &) const override;

private:
    QVariant m_album;
};
