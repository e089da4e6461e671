/*
 * Holds the order operations as texts, each typed with its variables and its answer. The mutations
 * that change or pay an order answer with the ShopOrder fragment, so a caller gets the resulting
 * order from the answer and needn't query the active order afterwards. Texts that spread a named
 * fragment also list the fragment definitions to go with it, while the others select their fields
 * directly. Types and texts are tied together only at compile time, so a change to one has to be
 * made in the other too.
 */
import type * as Types from '../schema.generated';

import type { FragmentOrderFragment, FragmentPaymentsFragment, FragmentLineFragment, FragmentShopOrderFragment } from '../fragments.generated';
import type { Operation } from '../operation';
import { fragmentLine, fragmentOrder, fragmentPayments } from '../fragments.generated';
/** Internal type. DO NOT USE DIRECTLY. */
type Exact<T extends { [key: string]: unknown }> = { [K in keyof T]: T[K] };
/** Internal type. DO NOT USE DIRECTLY. */
export type Incremental<T> = T | { [P in keyof T]?: P extends ' $fragmentName' | '__typename' ? T[P] : never };
export type RefreshActiveOrderQueryVariables = Exact<{
  shopId: string;
}>;


/**
 * Null can occur at two levels: the shop itself, and activeOrder within a shop that exists.
 * Discounts and promotions are selected in this query in addition to the shared order fragment, so
 * the answers of the mutations below don't declare them beside their fragment.
 */
export type RefreshActiveOrderQuery = { shop: { __typename?: 'Shop', activeOrder: (
      { __typename?: 'Order', discounts: Array<{ __typename?: 'Discount', adjustmentSource: string, amount: number, amountWithTax: number, description: string }>, promotions: Array<{ __typename?: 'Promotion', id: string, enabled: boolean, endsAt: string | null, createdAt: string, couponCode: string | null }> }
      & FragmentOrderFragment
    ) | null } | null };

/**
 * The optional members from origin to additionalInfos aren't arguments of their own: the text
 * gathers them into the customFields object of the mutation.
 */
export type AddItemToOrderMutationVariables = Exact<{
  productVariant: string;
  quantity: number;
  shopId: string;
  origin?: string | null | undefined;
  destination?: string | null | undefined;
  serviceId?: string | null | undefined;
  additionalInfos?: string | null | undefined;
}>;


/**
 * The intersection with the fragment type stands for the selection id order{...fragmentOrder} in
 * the text, so the order is one level down, beside the id of the ShopOrder.
 */
export type AddItemToOrderMutation = { addItemToOrder: (
    { __typename?: 'ShopOrder' }
    & FragmentShopOrderFragment
  ) };

export type AdjustOrderLineMutationVariables = Exact<{
  shopId: string;
  orderLineId: string;
  quantity: number;
}>;


export type AdjustOrderLineMutation = { adjustOrderLine: (
    { __typename?: 'ShopOrder' }
    & FragmentShopOrderFragment
  ) };

export type RemoveOrderLineMutationVariables = Exact<{
  shopId: string;
  orderLineId: string;
}>;


export type RemoveOrderLineMutation = { removeOrderLine: (
    { __typename?: 'ShopOrder' }
    & FragmentShopOrderFragment
  ) };

/**
 * Here shopId may be left out, whereas removing a single line requires it. The text agrees: ID
 * without an exclamation mark here, and ID! there.
 */
export type RemoveAllOrderLinesMutationVariables = Exact<{
  shopId?: string | null | undefined;
}>;


export type RemoveAllOrderLinesMutation = { removeAllOrderLines: (
    { __typename?: 'ShopOrder' }
    & FragmentShopOrderFragment
  ) };

/**
 * The payment details come as one input object, and shopId is required beside it. There is no
 * order id, so the caller can't name the order to be paid.
 */
export type AddPaymentToOrderMutationVariables = Exact<{
  paymentInput: Types.PaymentInput;
  shopId: string;
}>;


export type AddPaymentToOrderMutation = { addPaymentToOrder: (
    { __typename?: 'ShopOrder' }
    & FragmentShopOrderFragment
  ) };

export type ConvertProductToItemMutationVariables = Exact<{
  shopId: string;
  input: Types.ProductActivationInput;
}>;


/**
 * The root field is activateProduct, not the operation's name, and just the id of the activation
 * is returned. The answer holds no order, so an order on display isn't brought up to date by it.
 */
export type ConvertProductToItemMutation = { activateProduct: { __typename?: 'ProductActivation', id: string } };

/**
 * Takes the items with the call and names no existing order. The shop, the items and the payment
 * are required, while the coupon code and the address may be left out.
 */
export type CreateOrderAndPayMutationVariables = Exact<{
  items: Array<Types.ItemAddInput>;
  shopId: string;
  paymentInput: Types.PaymentInput;
  couponCode?: string | null | undefined;
  address?: Types.CreateAddressInput | null | undefined;
}>;


/**
 * The shop id is selected here in addition to the shared fragment, so the caller can tell from the
 * answer alone which shop the order belongs to.
 */
export type CreateOrderAndPayMutation = { createOrderAndPay: (
    { __typename?: 'ShopOrder', shop: { __typename?: 'Shop', id: string } }
    & FragmentShopOrderFragment
  ) };

export type GetConditionFromOrderQueryVariables = Exact<{
  orderId: string;
}>;


/**
 * The conditions belong to the product of each line, so an order with three lines gives three
 * entries, and two lines of the same product repeat its text. The order, customFields and
 * conditions can each be null, so check all three on the way down.
 */
export type GetConditionFromOrderQuery = { order: { __typename?: 'Order', lines: Array<{ __typename?: 'OrderLine', id: string, productVariant: { __typename?: 'ProductVariant', product: { __typename?: 'Product', customFields: { __typename?: 'ProductCustomFields', conditions: string | null } | null } } }> } | null };

/**
 * The input object is required even when the caller has nothing special to ask for, while shopId
 * may be left out.
 */
export type GetOrdersQueryVariables = Exact<{
  input: Types.CustomerOrdersOptions;
  shopId?: string | null | undefined;
}>;


/**
 * Orders come as a page: items holds the orders sent, and totalItems is a separate count. An order
 * may have no invoice, an invoice may have no pdf, and orderPlacedAt and both addresses can be
 * null. Each amount comes in two forms, such as total and totalWithTax, so take care not to mix
 * them in one sum. The dates are strings and have to be parsed before any calculation.
 */
export type GetOrdersQuery = { me: { __typename?: 'User', orders: { __typename?: 'OrderPage', totalItems: number, items: Array<{ __typename?: 'Order', id: string, createdAt: string, shippingWithTax: number, orderPlacedAt: string | null, total: number, totalWithTax: number, code: string, state: string, currencyCode: string, invoice: { __typename?: 'Invoice', id: string, pdf: string | null } | null, lines: Array<{ __typename?: 'OrderLine', id: string, quantity: number, unitPrice: number, unitPriceWithTax: number, productVariant: { __typename?: 'ProductVariant', id: string, name: string, currencyCode: string, translations: Array<{ __typename?: 'ProductVariantTranslation', languageCode: Types.LanguageCode, name: string }>, product: { __typename?: 'Product', id: string, slug: string } } }>, payments: Array<{ __typename?: 'Payment', method: string }>, billingAddress: { __typename?: 'OrderAddress', city: string | null, country: string | null, streetLine1: string | null } | null, shippingAddress: { __typename?: 'OrderAddress', city: string | null, country: string | null, streetLine1: string | null } | null }> } } | null };

export type GetUserOrderStateQueryVariables = Exact<{
  orderId: string;
  shopId: string;
}>;


/**
 * The order is reached through me, so there are two nulls to check: me and the order in it.
 * Payments and lines use the same fragments as the other order answers, without the rest of the
 * order.
 */
export type GetUserOrderStateQuery = { me: { __typename?: 'User', order: { __typename?: 'Order', state: string, payments: Array<(
        { __typename?: 'Payment' }
        & FragmentPaymentsFragment
      )>, lines: Array<(
        { __typename?: 'OrderLine' }
        & FragmentLineFragment
      )> } | null } | null };


/**
 * This text spreads fragmentOrder alone, yet three definitions are listed. GraphQL needs the
 * definition of every fragment that is reached, also by way of another fragment, so shortening the
 * list can make the request invalid even though the text looks complete.
 */
export const RefreshActiveOrderGQL: Operation<RefreshActiveOrderQuery, RefreshActiveOrderQueryVariables> = {
  text: 'query refreshActiveOrder($shopId:ID!){shop(shopId:$shopId){activeOrder{...fragmentOrder discounts*{adjustmentSource amount amountWithTax description}promotions*{id enabled endsAt createdAt couponCode}}}}',
  fragments: [fragmentLine, fragmentOrder, fragmentPayments],
};

/**
 * Two names change on the way: the variable productVariant is passed as productVariantId, and the
 * four optional variables become members of customFields. A call with quantity 2 and an origin
 * thus sends the quantity as an argument and the origin inside that object.
 */
export const AddItemToOrderGQL: Operation<AddItemToOrderMutation, AddItemToOrderMutationVariables> = {
  text: 'mutation addItemToOrder($productVariant:ID!$quantity:Int!$shopId:ID!$origin:String$destination:String$serviceId:ID$additionalInfos:String){addItemToOrder(productVariantId:$productVariant quantity:$quantity shopId:$shopId customFields:{additionalInfos:$additionalInfos origin:$origin destination:$destination serviceId:$serviceId}){id order{...fragmentOrder}}}',
  fragments: [fragmentLine, fragmentOrder, fragmentPayments],
};

export const AdjustOrderLineGQL: Operation<AdjustOrderLineMutation, AdjustOrderLineMutationVariables> = {
  text: 'mutation adjustOrderLine($shopId:ID!$orderLineId:ID!$quantity:Int!){adjustOrderLine(shopId:$shopId orderLineId:$orderLineId quantity:$quantity){id order{...fragmentOrder}}}',
  fragments: [fragmentLine, fragmentOrder, fragmentPayments],
};

export const RemoveOrderLineGQL: Operation<RemoveOrderLineMutation, RemoveOrderLineMutationVariables> = {
  text: 'mutation removeOrderLine($shopId:ID!$orderLineId:ID!){removeOrderLine(shopId:$shopId orderLineId:$orderLineId){id order{...fragmentOrder}}}',
  fragments: [fragmentLine, fragmentOrder, fragmentPayments],
};

export const RemoveAllOrderLinesGQL: Operation<RemoveAllOrderLinesMutation, RemoveAllOrderLinesMutationVariables> = {
  text: 'mutation RemoveAllOrderLines($shopId:ID){removeAllOrderLines(shopId:$shopId){id order{...fragmentOrder}}}',
  fragments: [fragmentLine, fragmentOrder, fragmentPayments],
};

export const AddPaymentToOrderGQL: Operation<AddPaymentToOrderMutation, AddPaymentToOrderMutationVariables> = {
  text: 'mutation addPaymentToOrder($paymentInput:PaymentInput!$shopId:ID!){addPaymentToOrder(paymentInput:$paymentInput shopId:$shopId){id order{...fragmentOrder}}}',
  fragments: [fragmentLine, fragmentOrder, fragmentPayments],
};

/**
 * Selects no fragment, so the fragments member is left out, which the Operation interface allows.
 */
export const ConvertProductToItemGQL: Operation<ConvertProductToItemMutation, ConvertProductToItemMutationVariables> = {
  text: 'mutation convertProductToItem($shopId:ID!$input:ProductActivationInput!){activateProduct(shopId:$shopId input:$input){id}}',
};

/**
 * The brackets in [ItemAddInput!]! require a list without null entries. An empty list satisfies
 * this type, so it isn't the type that keeps an order without items from being sent.
 */
export const CreateOrderAndPayGQL: Operation<CreateOrderAndPayMutation, CreateOrderAndPayMutationVariables> = {
  text: 'mutation CreateOrderAndPay($items:[ItemAddInput!]!$shopId:ID!$paymentInput:PaymentInput!$couponCode:String$address:CreateAddressInput){createOrderAndPay(items:$items shopId:$shopId paymentInput:$paymentInput couponCode:$couponCode address:$address){id order{...fragmentOrder}shop{id}}}',
  fragments: [fragmentLine, fragmentOrder, fragmentPayments],
};

export const GetConditionFromOrderGQL: Operation<GetConditionFromOrderQuery, GetConditionFromOrderQueryVariables> = {
  text: 'query getConditionFromOrder($orderId:ID!){order(id:$orderId){lines*{id productVariant{product{customFields{conditions}}}}}}',
};

export const GetOrdersGQL: Operation<GetOrdersQuery, GetOrdersQueryVariables> = {
  text: 'query getOrders($input:CustomerOrdersOptions!$shopId:ID){me{orders(input:$input shopId:$shopId){totalItems items*{id createdAt shippingWithTax orderPlacedAt total totalWithTax code state invoice{id pdf}lines*{id quantity unitPrice unitPriceWithTax productVariant{id name translations*{languageCode name}currencyCode product{id slug}}}payments*{method}currencyCode billingAddress{city country streetLine1}shippingAddress{city country streetLine1}}}}}',
};

/**
 * Spreads fragmentPayments and fragmentLine directly and lists just these two. Since fragmentOrder
 * isn't used, adding it would leave an unused definition in the document, which GraphQL's
 * validation rules forbid.
 */
export const GetUserOrderStateGQL: Operation<GetUserOrderStateQuery, GetUserOrderStateQueryVariables> = {
  text: 'query getUserOrderState($orderId:ID!$shopId:ID!){me{order(id:$orderId shopId:$shopId){state payments*{...fragmentPayments}lines*{...fragmentLine}}}}',
  fragments: [fragmentLine, fragmentPayments],
};
