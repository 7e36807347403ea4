import QtQuick
import Tessellane.Components
import Tessellane.Publishing

// How many credits others pay for a download.
Column {
    id: price

    required property ArtworkEntries form

    spacing: 8

    Label {
        width: parent.width
        text: Texts.translate("publishDownloadPrice")
        size: 13
        font.weight: 600
        wrapMode: Text.Wrap
    }
    ChipChoice {
        width: parent.width
        options: [0, 2, 5, 10].map(credits => ({
            value: credits,
            label: credits ? credits + " " + Texts.translate("creditTitle") : Texts.translate("publishDownloadPriceFree")
        }))
        current: Number(price.form.price)
        onChosen: value => price.form.price = String(value)
    }
    TextInputField {
        width: parent.width
        size: 14
        label: Texts.translate("publishDownloadPriceCustom")
        placeholderText: "0 - " + price.form.highestPrice
        inputMethodHints: Qt.ImhDigitsOnly
        selectsOnFocus: true
        lengthLimit: 3
        filter: text => text.replace(/\D/g, "")
        text: price.form.price
        onTextChanged: price.form.price = text
        errorText: price.form.priceFault ? Texts.translate(price.form.priceFault, {max: price.form.highestPrice}) : ""
    }
    Label {
        width: parent.width
        text: Texts.translate("publishDownloadPriceHint", {max: price.form.highestPrice})
        size: 12
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
    }
}
