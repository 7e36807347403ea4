import QtQuick
import Tessellane.Components

// How long it will take, counted down between two estimates, and how much is done.
Label {
    id: label

    // In seconds, or undefined.
    property var estimate
    // From 0 to 1, or undefined.
    property var share
    property var secondsLeft

    onEstimateChanged: if (estimate !== undefined) secondsLeft = estimate
    text: {
        if (secondsLeft === undefined)
            return Texts.translate("chartExtractEtaEstimating")
        const left = secondsLeft <= 1 ? Texts.translate("chartExtractEtaAlmost")
            : secondsLeft < 60 ? Texts.translate("chartExtractEtaSeconds", {seconds: secondsLeft})
                               : Texts.translate("chartExtractEtaMinutes", {minutes: Math.ceil(secondsLeft / 60)})
        return share === undefined ? left : `${left} · ${Math.round(100 * share)}%`
    }
    font.weight: 500
    color: AppColors.textSecondary
    horizontalAlignment: Text.AlignHCenter
    wrapMode: Text.Wrap

    Timer {
        interval: 1000
        repeat: true
        running: label.visible && label.secondsLeft > 1
        onTriggered: --label.secondsLeft
    }
}
