import type { Constructor } from '@framework/commerce-datasource/mixin';
import type { VoskDataSource } from '@/backend/client/VoskDataSource';
import type { CustomerUpdateInput, SmsMarketingConsentStateEnum } from '@/records/loyalty/schema.generated';
import type { StyleQuizAnswers } from '@/reports/attributes/styleQuiz';
import {
  currentCustomerQuery,
  customerUpdateMutation,
  mergeRequestMutation,
  quarterlyDiscountQuery,
  specialFeaturesQuery,
} from './customer.documents';
import type {
  CurrentCustomerQuery,
  CustomerUpdateMutation,
  MergeRequestMutation,
  QuarterlyDiscountQuery,
  SpecialFeaturesQuery,
} from './customer.generated';

/** The member, and what they tell of themselves. */
export const CustomerMixin = <T extends Constructor<VoskDataSource>>(Parent: T) =>
  class Customer extends Parent {
    async getCurrentCustomer() {
      const answer = await this.authGraphQLRequest<CurrentCustomerQuery>(currentCustomerQuery);
      return { data: answer?.currentCustomer, query: currentCustomerQuery };
    }

    /** Two levels deep: under the answer's own name and the field's. */
    async getQuarterlyDiscount() {
      const data = await this.authGraphQLRequest<QuarterlyDiscountQuery>(quarterlyDiscountQuery);
      return { data, query: quarterlyDiscountQuery };
    }

    /** Two levels deep as well. */
    async getSpecialFeatures() {
      const data = await this.authGraphQLRequest<SpecialFeaturesQuery>(specialFeaturesQuery);
      return { data, query: specialFeaturesQuery };
    }

    updateCustomer(input: CustomerUpdateInput) {
      return this.authGraphQLMutationRequest<CustomerUpdateMutation>(customerUpdateMutation, { input });
    }

    updateCustomerBirthday(birthdate: string) {
      return this.updateCustomer({ birthdate });
    }

    /** Whoever answers the quiz joins the loyalty program. */
    updateCustomerPreferences(answers: StyleQuizAnswers, preferenceQuizzCompleted: boolean) {
      return this.updateCustomer({
        clothingLines: answers.clothingLines,
        interests: answers.interests,
        preferredApparelSize: answers.topSize,
        preferredBrands: answers.brands,
        preferredCategories: answers.categories,
        preferredPantsSize: answers.bottomSize,
        preferredShoesSize: answers.shoesSize,
        vendors: answers.vendors,
        preferenceQuizzCompleted,
        loyaltyProgramEnrolled: true,
      });
    }

    updateCustomerSmsContact(phoneNumber: string, smsMarketingConsentState?: SmsMarketingConsentStateEnum) {
      return this.updateCustomer({ phoneNumber, smsMarketingConsentState });
    }

    updateFavoriteBrands(preferredBrands: readonly string[]) {
      return this.updateCustomer({ preferredBrands });
    }

    /** Asks that the points of another account of theirs be joined with these. */
    requestAccountLink(secondaryEmail: string) {
      return this.authGraphQLMutationRequest<MergeRequestMutation>(mergeRequestMutation, {
        input: { secondaryEmail },
      });
    }
  };
