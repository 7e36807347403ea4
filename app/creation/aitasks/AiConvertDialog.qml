import QtQuick
import QtQuick.Layouts
import Tessellane.Ai
import Tessellane.Components
import Tessellane.Creation

// Asks for a photo that the AI shall redraw, and how.
LayerDialog {
    id: dialog

    title: Texts.translate("aiConvertCreateTask")
    preferredWidth: 480
    contentSpacing: 16
    defaultAction: addButton
    actions: [
        TextButton {
            text: Texts.translate(conversion.sending.running ? "commonClose" : "cancel") // it is on its way then
            onClicked: dialog.close()
        },
        FilledButton {
            id: addButton
            text: Texts.translate("aiConvertAddToQueue")
            textWeight: 700
            loading: conversion.sending.running
            onClicked: conversion.send()
        }
    ]

    NewConversion { id: conversion; onSent: dialog.closeWith(true) }

    OptionCard {
        width: parent.width
        visible: !conversion.hasPhoto
        focus: true
        icon.name: "add_photo_alternate"
        text: Texts.translate("aiConvertSelectImage")
        description: Texts.translate("aiConvertSelectImageHint")
        loading: conversion.choosing.running
        onClicked: conversion.choose()
    }
    RowLayout {
        width: parent.width
        visible: conversion.hasPhoto
        spacing: 12

        PictureView {
            Layout.preferredWidth: 96
            Layout.preferredHeight: 96
            radius: 8
            fit: PictureView.Contain
            image: conversion.photo
        }
        Column {
            id: aboutPhoto

            readonly property size pixels: conversion.photoSize

            Layout.fillWidth: true
            spacing: 4

            Label {
                width: parent.width
                text: `${aboutPhoto.pixels.width} × ${aboutPhoto.pixels.height} px`
                font.weight: 600
            }
            Label {
                width: parent.width
                text: Texts.translate("aiConvertPhotoRatio", {
                    ratio: Texts.fixed(aboutPhoto.pixels.width / Math.max(1, aboutPhoto.pixels.height), 2)
                })
                size: 12
                color: AppColors.textSecondary
            }
            Flow {
                width: parent.width
                spacing: 4

                TextButton {
                    icon.name: "crop"
                    text: Texts.translate("aiConvertCropImage")
                    onClicked: conversion.crop()
                }
                TextButton {
                    icon.name: "photo_library"
                    text: Texts.translate("aiConvertChangeImage")
                    loading: conversion.choosing.running
                    onClicked: conversion.choose()
                }
            }
        }
    }
    Column {
        width: parent.width
        spacing: 8

        RowLayout {
            width: parent.width
            spacing: 8

            SettingTitle { Layout.fillWidth: true; text: Texts.translate("imageToPixelBoardSize") }
            ToneLabel { text: conversion.size.width + " × " + conversion.size.height }
        }
        ChoiceChips {
            width: parent.width
            options: [{value: false, label: Texts.translate("aiConvertAspectSquare")},
                      {value: true, label: Texts.translate("aiConvertAspectOriginal")}]
            current: conversion.keepsShape
            onChosen: keepsShape => conversion.keepsShape = keepsShape
        }
        BoardSizeChoice {
            width: parent.width
            labelOf: side => conversion.keepsShape ? `${side} px` : `${side} × ${side}`
            current: conversion.boardSize
            onChosen: boardSize => conversion.boardSize = boardSize
        }
    }
    Column {
        width: parent.width
        spacing: 8

        OptionRow {
            isSwitch: true
            isOn: conversion.isPro
            icon.name: "auto_fix_high"
            text: Texts.translate("aiConvertProMode")
            detail: Texts.translate("aiConvertProModeDesc")
            badge: Texts.translate("creditAmount", {count: conversion.proCost})
            onClicked: conversion.isPro = !conversion.isPro
        }
        SettingTitle {
            width: parent.width
            visible: conversion.isPro
            text: Texts.translate("aiConvertThemeSelect")
        }
        ChoiceChips {
            width: parent.width
            visible: conversion.isPro
            options: [{value: "subject", label: Texts.translate("aiConvertThemeSubject")},
                      {value: "scenery", label: Texts.translate("aiConvertThemeScenery")}]
            current: conversion.theme
            onChosen: theme => conversion.theme = theme
        }
    }
    Flow {
        width: parent.width
        spacing: 8

        Row {
            height: 24
            rightPadding: 8
            spacing: 8

            Label {
                anchors.verticalCenter: parent.verticalCenter
                text: Texts.translate("aiConvertCostCredits", {count: conversion.cost})
                font.weight: 700
            }
            ProBadge { anchors.verticalCenter: parent.verticalCenter; visible: conversion.isPro }
        }
        Row {
            visible: left.text !== ""
            height: 24
            spacing: 8

            Label {
                anchors.verticalCenter: parent.verticalCenter
                text: Texts.translate("aiConvertRemainingCredits")
                size: 12
                color: AppColors.textSecondary
            }
            CreditsLeft { id: left; anchors.verticalCenter: parent.verticalCenter }
        }
    }
}
