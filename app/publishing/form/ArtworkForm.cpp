/*
 * Keeps the fields that all forms about an artwork share, sets those of a subclass behind them,
 * and turns the values into JSON for the server. The download price hangs on two other answers,
 * whether downloads are allowed and whether the work is derived, both when it is checked and when
 * it is sent.
 */
#include "ArtworkForm.h"

#include "publishing/form/DownloadPrice.h"

static QString titleFault(const QString &typed)
{
    // Counts code points instead of UTF-16 units, so a title of one emoji is still one letter and
    // too short.
    const qsizetype letters = typed.trimmed().toUcs4().size();
    return letters == 0 ? "publishFieldTitleRequired" : letters == 1 ? "publishFieldTitleMin" : "";
}

ArtworkForm::ArtworkForm(const QList<FormValue> &more, QObject *parent)
    : LoadedForm(QList{textValue("title", titleFault), textValue("description"), choiceValue("allowBlueprint", true),
                       choiceValue("allowColoring", true), choiceValue("allowDownload", true),
                       FormValue{.name = "downloadPrice",
                                 .kind = FormValue::Number,
                                 .start = "0",
                                 .rule = [this](const QString &typed) { return priceFault(typed); }},
                       choiceValue("allowRepost", true)}
                     + more,
                 parent)
{
}

int ArtworkForm::highestPrice() { return highestDownloadPrice; }

QString ArtworkForm::priceFault(const QString &typed) const
{
    // What gives no whole number counts as -1 and fails like 21 does. The fault stays silent where
    // downloadPriceToSend() sends 0 anyway.
    const qint64 price = wholeNumberIn(typed).value_or(-1);
    const bool isFine = price >= 0 && price <= highestDownloadPrice;
    return !isOn("allowDownload") || isDerived() || isFine
        ? QString()
        : textKeyWith("publishDownloadPriceInvalid", {{"max", highestDownloadPrice}});
}

ArtworkSummary ArtworkForm::beginning(ArtworkSummary artwork) const
{
    // A price of 35 begins as 20; otherwise the form could open with a value that priceFault()
    // refuses.
    artwork.downloadPrice = std::clamp(artwork.downloadPrice, 0, highestDownloadPrice);
    if (artwork.title.isEmpty())
        artwork.title = text("title");
    return artwork;
}

QJsonObject ArtworkForm::artworkFields() const
{
    return {{"title", text("title")},
            {"description", text("description")},
            {"allow_download", isOn("allowDownload")},
            {"download_price", downloadPriceToSend(isOn("allowDownload"), isDerived(), typed("downloadPrice"))},
            {"allow_blueprint", isOn("allowBlueprint")},
            {"allow_coloring", isOn("allowColoring")},
            {"allow_repost", isOn("allowRepost")}};
}
