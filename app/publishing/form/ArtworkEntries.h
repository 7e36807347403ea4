#pragma once

#include "api/artworks/ArtworkSummary.h"
#include "components/pages/PageObject.h"
#include "patterns/publishing/DownloadPrice.h"

/// What an author writes about an artwork, and what he lets others do with it.
class ArtworkEntries : public PageObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("each form is a class of its own")

    Q_PROPERTY(QString title MEMBER m_title NOTIFY edited)
    Q_PROPERTY(QString description MEMBER m_description NOTIFY edited)
    /// In credits, as it was typed.
    Q_PROPERTY(QString price MEMBER m_price NOTIFY edited)
    Q_PROPERTY(bool allowsDownload MEMBER m_allowsDownload NOTIFY edited)
    Q_PROPERTY(bool allowsBlueprint MEMBER m_allowsBlueprint NOTIFY edited)
    Q_PROPERTY(bool allowsColoring MEMBER m_allowsColoring NOTIFY edited)
    Q_PROPERTY(bool allowsRepost MEMBER m_allowsRepost NOTIFY edited)
    /// It was made from an artwork of somebody else.
    Q_PROPERTY(bool isDerived READ isDerived NOTIFY changed)
    /// The user has written something that nobody else has, or waits for it to arrive.
    Q_PROPERTY(bool isEdited MEMBER m_isEdited NOTIFY edited)

    /// The keys of the texts that tell what is wrong, once the user has tried to send it.
    Q_PROPERTY(QString titleFault READ titleFault NOTIFY faultsChanged)
    Q_PROPERTY(QString priceFault READ priceFault NOTIFY faultsChanged)
    Q_PROPERTY(int highestPrice READ highestPrice CONSTANT)
    Q_PROPERTY(PageAction *sending MEMBER sending CONSTANT)

public:
    explicit ArtworkEntries(QObject *parent = nullptr);

    PageAction *const sending = new PageAction(this);

    virtual bool isDerived() const = 0;
    QString titleFault() const;
    QString priceFault() const;
    static int highestPrice() { return highestDownloadPrice; }

signals:
    void changed();
    void edited();
    void faultsChanged();

protected:
    /// Begins with what is published.
    void take(const ArtworkSummary &artwork);
    bool isValid();
    /// As the server names them.
    QJsonObject writtenFields() const;

    QString m_title;
    QString m_description;
    QString m_price = "0";
    bool m_allowsDownload = true;
    bool m_allowsBlueprint = true;
    bool m_allowsColoring = true;
    bool m_allowsRepost = true;
    bool m_isEdited = false;

private:
    bool m_wasChecked = false;
};
