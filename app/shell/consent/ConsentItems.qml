import QtQuick
import Tessellane.Components

// What the program needs to know and to keep.
Column {
    spacing: 8

    Repeater {
        model: ["privacyConsentItemStorage", "privacyConsentItemPhotos", "privacyConsentItemDevice",
                "privacyConsentItemNetwork"]

        Item {
            id: item

            required property string modelData

            width: parent.width
            height: text.height

            Rectangle {
                y: 8
                width: 5
                height: 5
                radius: 2.5
                color: AppColors.accent
            }
            Label {
                id: text
                x: 14
                width: parent.width - x
                text: Texts.translate(item.modelData)
                leading: 1.55
                wrapMode: Text.Wrap
            }
        }
    }
}
