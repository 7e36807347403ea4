import QtQuick
import Tessellane.Components
import Tessellane.Creation

// Offers the ways in which a picture can become a pattern. Answers with "fast" or "pro".
BottomSheet {
    id: sheet

    title: Texts.translate("aiConvertSelectModeTitle")

    Column {
        width: parent.width
        spacing: 12

        ConversionModeCard {
            width: parent.width
            icon.name: "bolt"
            iconColors: [AppColors.success, AppColors.success]
            text: Texts.translate("aiConvertModeFastTitle")
            badge: Texts.translate("aiConvertModeFastBadge")
            description: Texts.translate("aiConvertModeFastSubtitle")
            focus: true
            onClicked: sheet.closeWith("fast")
        }
        ConversionModeCard {
            width: parent.width
            icon.name: "auto_fix_high"
            iconColors: [AppColors.accent, AppColors.pink]
            text: Texts.translate("aiConvertModeProTitle")
            badge: Texts.translate("aiConvertModeProBadge")
            description: Texts.translate("aiConvertModeProSubtitle")
            onClicked: sheet.closeWith("pro")
        }
    }
}
