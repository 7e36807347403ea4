import QtQuick
import Tessellane.Components
import Tessellane.Publishing

// Whether others may download an artwork, and what that costs them.
Column {
    id: rule

    required property ArtworkForm form

    width: parent.width
    spacing: 8

    UsageRule { id: downloads; name: "allowDownload" }
    DownloadPriceChoice {
        x: 12
        width: parent.width - 2 * x
        visible: downloads.isOn && !rule.form.isDerived
        form: rule.form
    }
    Label {
        x: 12
        width: parent.width - 2 * x
        visible: downloads.isOn && rule.form.isDerived
        text: Texts.translate("publishRepostFreeHint")
        size: 13
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
    }
}
