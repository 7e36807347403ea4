import QtQuick
import Tessellane.Components
import Tessellane.Publishing

// How many credits others pay for a download.
Column {
    id: price

    required property ArtworkForm form

    spacing: 8

    Row {
        width: parent.width
        spacing: 6

        Icon { id: coin; name: "paid"; size: 18; color: AppColors.warning }
        Label {
            anchors.verticalCenter: parent.verticalCenter
            width: parent.width - coin.width - parent.spacing
            text: Texts.translate("publishDownloadPrice")
            size: 13
            font.weight: 700
            wrapMode: Text.Wrap
        }
    }
    ChoiceChips {
        width: parent.width
        options: [0, 2, 5, 10].map(credits => ({
            value: credits,
            symbol: credits ? "" : "volunteer_activism",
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
        trailing: UnitLabel { text: Texts.translate("creditTitle") }
    }
    Label {
        width: parent.width
        text: Texts.translate("publishDownloadPriceHint", {max: price.form.highestPrice})
        size: 12
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
    }
}
