#pragma once

#include "api/artworks/ArtworkSummary.h"
#include "components/forms/LoadedForm.h"

/// What an author writes about an artwork, and what he lets others do with it.
class ArtworkForm : public LoadedForm {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("each form is a class of its own")

    /// It was made from an artwork of somebody else.
    Q_PROPERTY(bool isDerived READ isDerived NOTIFY changed)
    Q_PROPERTY(int highestPrice READ highestPrice CONSTANT)

public:
    explicit ArtworkForm(const QList<FormValue> &more, QObject *parent);

    virtual bool isDerived() const = 0;
    static int highestPrice();

protected:
    /// What is published, as the form can begin with it.
    ArtworkSummary beginning(ArtworkSummary artwork) const;
    /// As the server names them.
    QJsonObject artworkFields() const;

private:
    bool isOn(const QString &name) const { return value(name).toBool(); }
    QString priceFault(const QString &typed) const;
};
