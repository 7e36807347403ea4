import QtQuick
import Tessellane.Components
import Tessellane.Publishing

// How many credits others pay for a download.
Column {
    id: price

    required property ArtworkForm form

    spacing: 8

    Label {
        width: parent.width
        text: Texts.translate("publishDownloadPrice")
        size: 13
        font.weight: 600
        wrapMode: Text.Wrap
    }
    ChoiceChips {
        width: parent.width
        options: [0, 2, 5, 10].map(credits => ({
            value: credits,
            label: Texts.translate(credits ? "artworkPrice" : "publishDownloadPriceFree", {count: credits})
        }))
        current: Number(price.form.values.downloadPrice)
        tick: ChoiceChip.Beside
        onChosen: value => price.form.set("downloadPrice", value)
    }
    FormNumber {
        name: "downloadPrice"
        label: Texts.translate("publishDownloadPriceCustom")
        placeholderText: "0 - " + price.form.highestPrice
    }
    Label {
        width: parent.width
        text: Texts.translate("publishDownloadPriceHint", {max: price.form.highestPrice})
        size: 12
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
    }
}
